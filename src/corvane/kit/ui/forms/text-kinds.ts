import type { TextInputProps } from 'react-native';

/** What is typed into a field, and how the keyboard helps with it. */
export const TEXT_KINDS = {
  /** Of people and firms, of streets and towns. */
  name: { autoCapitalize: 'words', autoCorrect: false },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false },
  phone: { keyboardType: 'phone-pad' },
  /** Anything else that is to stay letter by letter as it is typed. */
  code: { autoCapitalize: 'none', autoCorrect: false },
  link: { keyboardType: 'url', autoCapitalize: 'none', autoCorrect: false },
  money: { keyboardType: 'decimal-pad', placeholder: '0.00' },
  password: { secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false },
} satisfies Record<string, TextInputProps>;

export type TextKind = keyof typeof TEXT_KINDS;
