import { Text, type TextProps } from 'react-native';

/** A single line of text whose font shrinks to fit. */
export const FittedText = (text: TextProps) => (
  <Text {...text} numberOfLines={1} adjustsFontSizeToFit />
);
