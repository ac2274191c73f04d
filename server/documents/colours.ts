import { darker, lighter } from '../pictures/drawing';

/** The relative luminance of a colour, from 0 for black to 1 for white. */
function lightOf(colour: string): number {
  const [r, g, b] = [1, 3, 5].map((at) => (parseInt(colour.slice(at, at + 2), 16) / 255) ** 2.2);
  return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
}
/** The luminance limit between backgrounds that need white text and those that need dark text. */
const MIDDLE = 0.18;

/** The text colour for a background, dark or white. */
export const on = (ground: string) => (lightOf(ground) > MIDDLE ? '#16181b' : '#ffffff');

/** Darkens a colour until it is readable as text on white. */
export const asText = (colour: string): string =>
  lightOf(colour) > MIDDLE ? asText(darker(colour, 0.08)) : colour;

/** Lightens a colour until it is readable as text on a dark background. */
export const asBrightText = (colour: string): string =>
  lightOf(colour) < 0.4 ? asBrightText(lighter(colour, 0.08)) : colour;
