import Ionicons from '@expo/vector-icons/Ionicons';
import { createElement, type ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { lineGlyph, type lineGlyphs } from './line-glyphs';

type FontGlyph = ComponentProps<typeof Ionicons>['name'];

/** The name of an icon: one of the line icons in `lineGlyphs`, or any icon of Ionicons. */
export type IconName = keyof typeof lineGlyphs | FontGlyph;

type Props = {
  name: IconName;
  size?: number;
  color?: string;
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
};

export function Icon({ name, size = 24, color = '#FFFFFF', strokeWidth = 2, style }: Props) {
  const line = lineGlyph(name);
  // "star" is drawn filled, and "star-outline" only as an outline.
  const fill = name === 'star' ? color : 'none';
  if (line)
    return createElement(line, { size, color, fill, strokeWidth, style: [styles.whole, style] });
  return <Ionicons name={name as FontGlyph} size={size} color={color} style={style} aria-hidden />;
}

const styles = StyleSheet.create({
  // Keep the icon's size: a browser would shrink it beside a long text.
  whole: { flexShrink: 0 },
});
