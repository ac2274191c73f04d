import { type Cloth } from './cloth';
import type { Luck } from '../luck';
import { part, path } from './drawing';

/**
 * What lies on an upholsterer's table and stands in the shop's catalogue. Everything is drawn in
 * centimetres around 0, 0; `size` is the width and height that it takes. What `lies` is seen from
 * above, the rest stands in front of us.
 */
export type Thing = { size: [number, number]; drawing: string; lies?: boolean };
export type ThingMaker = (colour: string, luck: Luck, cloth: Cloth) => Thing;

export const STEEL = '#aeb4b8';
export const BRASS = '#c9a04f';
export const BEECH = '#c89a66';

/** Heights count up in `part`; things lie flat, so their outlines take plain coordinates. */
export const slab = (left: number, top: number, width: number, height: number, round = 0) =>
  part(left, left + width, -top - height, -top, round);

export const both = (d: string, colour: string, shade: string, more = '') =>
  path(d, colour, more) + path(d, `url(#${shade})`, more);
