import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, useWindowDimensions, type TextProps } from 'react-native';

/**
 * Browsers have no `adjustsFontSizeToFit`, so the text is measured and scaled after each render.
 */
export function FittedText(text: TextProps) {
  const line = useRef<Text>(null);
  const { fontSize = 14 } = StyleSheet.flatten(text.style) ?? {};
  useWindowDimensions();

  useLayoutEffect(() => {
    const drawn = line.current as unknown as HTMLElement;
    drawn.style.fontSize = `${fontSize}px`;
    // Measured widths are rounded; one pixel less is sure to fit.
    const fitting = Math.min(1, (drawn.clientWidth - 1) / drawn.scrollWidth) * fontSize;
    drawn.style.fontSize = `${fitting}px`;
  });

  return <Text {...text} ref={line} numberOfLines={1} />;
}
