import type { TextInputProps } from 'react-native';

/** Keyboard and autocorrection settings, by kind of text. */
export const TEXT_KINDS = {
  /** For names of people, firms, streets and towns. */
  name: { autoCapitalize: 'words', autoCorrect: false },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false },
  phone: { keyboardType: 'phone-pad' },
  /** For any other text that must not be autocorrected. */
  code: { autoCapitalize: 'none', autoCorrect: false },
  link: { keyboardType: 'url', autoCapitalize: 'none', autoCorrect: false },
  money: { keyboardType: 'decimal-pad', placeholder: '0.00' },
  password: { secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false },
} satisfies Record<string, TextInputProps>;

export type TextKind = keyof typeof TEXT_KINDS;
