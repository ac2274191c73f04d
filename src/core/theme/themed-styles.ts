import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

import type { Tema } from './themes';

type AnyStyle = ViewStyle & TextStyle & ImageStyle;
export type NamedStyles<T> = { [P in keyof T]: ViewStyle | TextStyle | ImageStyle };

const BUTTON_NAME = /boton|button|guardar|input|primary|nuevo/i;
const TITLE_NAME = /titulo|title|heading/i;

/**
 * Adds a theme's corner radius and fonts to styles, by their names: a name with "button" or "input"
 * gets the button radius, one with "title" the heading font.
 */
export function themedStyles<T extends NamedStyles<T>>(styles: T, tema: Tema): T {
  return Object.fromEntries(
    Object.entries(styles).map(([name, style]) => [name, themed(name, style as AnyStyle, tema)]),
  ) as T;
}

type Themed<T> = { C: Tema; st: T };
type Factory<T> = (C: Tema) => T;

const made = new WeakMap<Factory<unknown>, Map<Tema, Themed<unknown>>>();

/** A factory's styles in a theme. Cached, since hundreds of rows in a list share them. */
export function stylesOf<T extends NamedStyles<T>>(factory: Factory<T>, C: Tema): Themed<T> {
  const inThemes = made.get(factory) ?? new Map<Tema, Themed<unknown>>();
  made.set(factory, inThemes);
  const styles = inThemes.get(C) ?? { C, st: themedStyles(factory(C), C) };
  inThemes.set(C, styles);
  return styles as Themed<T>;
}

function themed(name: string, style: AnyStyle, tema: Tema): AnyStyle {
  return { ...style, ...corners(name, style, tema), ...font(name, style, tema) };
}

function corners(name: string, style: AnyStyle, tema: Tema): AnyStyle {
  const { borderRadius, width, height } = style;
  if (typeof borderRadius !== 'number' || borderRadius < 6 || borderRadius > 24) return {};
  const isCircle = typeof width === 'number' && width === height && borderRadius >= width / 2;
  if (isCircle) return {};
  return { borderRadius: BUTTON_NAME.test(name) ? tema.buttonRadius : tema.radius };
}

function font(name: string, style: AnyStyle, tema: Tema): AnyStyle {
  // A style that only sets a weight, such as for unread items, also needs the font of that weight.
  if (style.fontFamily || !(style.fontSize || style.fontWeight)) return {};
  if (TITLE_NAME.test(name)) {
    return { fontFamily: tema.headingFont, fontWeight: tema.headingWeight };
  }
  if (!tema.bodyFonts) return {};
  const weight = Number(style.fontWeight ?? 400);
  if (weight >= 700) return { fontFamily: tema.bodyFonts.bold };
  if (weight >= 500) return { fontFamily: tema.bodyFonts.strong };
  return { fontFamily: tema.bodyFonts.regular };
}
