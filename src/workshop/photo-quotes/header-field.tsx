import type { StyleProp, TextStyle } from 'react-native';

import { Input } from '@/core/ui/input';

type Props = {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** Whether the value is a currency code, which has three capital letters. */
  isCode?: boolean;
  style?: StyleProp<TextStyle>;
};

/**
 * A text field for a value that belongs to the whole quote, such as the city. Its label is the
 * placeholder.
 */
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
