import type { StyleProp, TextStyle } from 'react-native';

import { Input } from '@/core/ui/input';

type Props = {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** Three capital letters, as banks write a currency. */
  isCode?: boolean;
  style?: StyleProp<TextStyle>;
};

/** One of the lines that a quote has once, for all of its furniture. It tells its name while empty. */
export function HeaderField({ label, value, onChange, isCode = false, style }: Props) {
  return (
    <Input
      aria-label={label}
      placeholder={label}
      value={value}
      onChangeText={(text) => onChange(isCode ? text.toUpperCase() : text)}
      maxLength={isCode ? 3 : 100}
      autoCapitalize={isCode ? 'characters' : 'sentences'}
      autoCorrect={!isCode}
      style={[isCode && { width: 96 }, style]}
    />
  );
}
