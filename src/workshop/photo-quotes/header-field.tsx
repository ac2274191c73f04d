import type { StyleProp, TextStyle } from 'react-native';

import { Input } from '@/core/ui/input';

type Props = {
  label: string;
  value: string;
  onChange: (text: string) => void;
  style?: StyleProp<TextStyle>;
};

/** One of the lines that a quote has once, for all of its furniture. It tells its name while empty. */
export function HeaderField({ label, value, onChange, style }: Props) {
  const isCurrency = label === 'Moneda';
  return (
    <Input
      aria-label={label}
      placeholder={label}
      value={value}
      onChangeText={(text) => onChange(isCurrency ? text.toUpperCase() : text)}
      maxLength={isCurrency ? 3 : 100}
      autoCapitalize={isCurrency ? 'characters' : 'sentences'}
      autoCorrect={!isCurrency}
      style={[isCurrency && { width: 96 }, style]}
    />
  );
}
