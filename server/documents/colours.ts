import { darker, lighter } from '../pictures/drawing';

/** From 0 for black to 1 for white, as the eye sees it. */
function lightOf(colour: string): number {
  const [r, g, b] = [1, 3, 5].map((at) => (parseInt(colour.slice(at, at + 2), 16) / 255) ** 2.2);
  return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
}
/** The lightest that small letters on white paper may be, and the darkest that bears dark ones. */
const MIDDLE = 0.18;

/** The colour of letters on a ground. */
export const on = (ground: string) => (lightOf(ground) > MIDDLE ? '#16181b' : '#ffffff');

/** A colour as letters need it on white paper. */
export const asText = (colour: string): string =>
  lightOf(colour) > MIDDLE ? asText(darker(colour, 0.08)) : colour;

/** A colour as letters need it on a dark ground. */
export const asBrightText = (colour: string): string =>
  lightOf(colour) < 0.4 ? asBrightText(lighter(colour, 0.08)) : colour;
