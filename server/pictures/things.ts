import { type Cloth } from './cloth';
import type { Luck } from '../luck';
import { part, path } from './drawing';

/**
 * A drawing of a tool or a product, in centimetres, centred at (0, 0). `size` is its width and
 * height. If it `lies`, it is seen from above, otherwise from the front.
 */
export type Thing = { size: [number, number]; drawing: string; lies?: boolean };
export type ThingMaker = (colour: string, luck: Luck, cloth: Cloth) => Thing;

export const STEEL = '#aeb4b8';
export const BRASS = '#c9a04f';
export const BEECH = '#c89a66';

/** A rectangle in SVG coordinates, where y grows downwards. `part` expects y to grow upwards. */
export const slab = (left: number, top: number, width: number, height: number, round = 0) =>
  part(left, left + width, -top - height, -top, round);

export const both = (d: string, colour: string, shade: string, more = '') =>
  path(d, colour, more) + path(d, `url(#${shade})`, more);
