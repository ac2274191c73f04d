/*
 * Builds one picture in which the left half shows a worn version of a piece and the right half the
 * restored one. The same maker runs twice with different materials but equal seeds, and each
 * result is placed in a room that is seeded equally too. The restored scene is painted whole, then
 * the worn one is laid over it through a clip that ends at x = 0.
 */
import { anyCloth, cloth } from './cloth';
import { luckOf, type Luck } from '../luck';
import { dashed, disc, mix, path, svg, times } from './drawing';
import type { Maker, Piece } from './furniture';
import { PALETTES } from './palettes';
import { inRoom } from './scene';

/** A before-and-after picture of a piece of furniture: half of it is worn, half restored. */
export function restored(make: Maker, ratio: number, luck: Luck): string {
  // Both halves use the same random seed, so that they show the same chair in the same room.
  const name = String(luck.between(0, 1));
  const palette = luck.pick(PALETTES);
  // The new fabric gets the stronger colour: a pale one would look as worn as the old fabric.
  const [one, other] = luck.pick(palette.cloths);
  // On a tie the second colour of the pair becomes the main one.
  const [first, second] = strength(one) > strength(other) ? [one, other] : [other, one];
  const worn = mix(luck.pick(['#8d7a66', '#7c8077', '#9a8a78', '#7d6a62']), first, 0.12);
  // The two versions need different ids, because the definitions of all four cloths end up in the
  // same SVG.
  const dressed = (main: string, other: string, ids: [string, string], wood: string) => {
    const stuff = {
      main: anyCloth(luckOf(name), ids[0], main, other, 0.1),
      second: cloth(ids[1], 'lino', other),
      wood,
      metal: palette.metal,
    };
    // A new generator per call restarts the sequence; a shared one would give the second piece
    // another shape.
    return { stuff, piece: make(stuff, luckOf(`${name} shape`)) };
  };
  const after = dressed(first, second, ['main', 'second'], palette.wood);
  const before = dressed(
    worn,
    mix(worn, '#d8cdb8', 0.4),
    ['old', 'older'],
    mix(palette.wood, '#8a8078', 0.5),
  );
  const room = (piece: Piece) => inRoom(piece, palette, ratio, luckOf(`${name} room`));
  const { view, drawing } = room(after.piece);
  const [x, y, tall] = [view.left, view.top, view.height];
  // Centre and radius of each tear. All lie left of x = 0 even at their widest, so the clip
  // doesn't cut them.
  const holes = [
    [-17, -37, 5],
    [-12, -62, 4],
    [-36, -48, 3.4],
  ] as const;
  return svg(
    view,
    drawing +
      `<g clip-path="url(#half)">${room(before.piece).drawing}` +
      holes.map(([hx, hy, r]) => tear(hx, hy, r, luck)).join('') +
      path(`M${x} ${y}H0v${tall}H${x}Z`, '#5d6a70', 'opacity=".2"') +
      '</g>' +
      path(`M-.7 ${y}H.7v${tall}H-.7Z`, '#fff') +
      disc(0, y + tall * 0.88, 6, '#fff') +
      path(
        `M-1.4 ${y + tall * 0.88 - 2.4}v4.8l-2.4 -2.4ZM1.4 ${y + tall * 0.88 - 2.4}v4.8l2.4 -2.4Z`,
        '#3a3a3c',
      ),
    [after, before].map(({ stuff }) => stuff.main.definition + stuff.second.definition).join('') +
      `<clipPath id="half"><path d="M${x} ${y}H0v${tall}H${x}Z"/></clipPath>`,
  );
}

/**
 * Spread between the strongest and weakest channel: 0 for grey, 141 - 102 = 39 for #8d7a66. Needs
 * the six-digit form, since a short one yields NaN.
 */
function strength(colour: string) {
  const parts = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  return Math.max(...parts) - Math.min(...parts);
}

/**
 * Walks once round the centre in nine steps with a random radius for a ragged edge, flattened to
 * 70% in height.
 */
function tear(x: number, y: number, r: number, luck: Luck) {
  const points = times(9, (i) => {
    const [turn, far] = [(i / 9) * 6.283, r * luck.between(0.5, 1.15)];
    return `${i ? 'L' : 'M'}${x + Math.cos(turn) * far} ${y + Math.sin(turn) * far * 0.7}`;
  });
  return (
    path(`${points}Z`, '#e6cf94', 'stroke="#3b2c22" stroke-width=".7"') +
    dashed(`${points}Z`, '#f7ecd0', 0.5, '.6 1.6')
  );
}
