import { Text, type TextProps } from 'react-native';

/** A text on one line, in smaller letters where it would not fit its place. */
export const FittedText = (text: TextProps) => (
  <Text {...text} numberOfLines={1} adjustsFontSizeToFit />
);
