/*
 * Builds fabrics as SVG patterns and draws upholstery with them. `cloth` turns a weave and its
 * colours into a `Cloth`, which the drawing functions take and turn into markup. That markup needs
 * an SVG that also contains the cloth's `definition` and the gradients it uses, those named in
 * `Shade` and `sheen` for tufting, as fills refer to them by id. `tufting` and `channels` take
 * heights and negate them, because y grows downwards in SVG.
 */
import type { Luck } from '../luck';
import { darker, lighter, line, oval, path, times } from './drawing';

/** An SVG fabric. `fill` refers to its pattern; the colours are for seams, piping and buttons. */
export type Cloth = {
  fill: string;
  colour: string;
  seam: string;
  edge: string;
  definition: string;
};

type Weave = (colour: string, second: string) => { size: [number, number]; drawing: string };

const both = (colour: string) => [darker(colour, 0.22), lighter(colour, 0.2)] as const;

const WEAVES = {
  lino: (colour) => {
    const [low, high] = both(colour);
    return {
      size: [1.6, 1.6],
      drawing:
        line('M0 .4H1.6M0 1.2H1.6', low, 0.28, 'opacity=".5"') +
        line('M.4 0V1.6M1.2 0V1.6', high, 0.24, 'opacity=".45"'),
    };
  },
  // There are no threads to draw: the tile is just the plain colour, and `covered` adds the
  // shading.
  terciopelo: () => ({ size: [4, 4], drawing: '' }),
  piel: (colour) => {
    const [low, high] = both(colour);
    const pores =
      'M.4 .7q.4 -.5 .8 0M2.1 .3q.5 .2 .5 .7M3.9 .9q.4 .4 .9 .1M1 2.1q.1 .6 .7 .6M2.9 2q.5 -.3 .9 .2M.2 3.6q.5 .3 .9 0M2.1 3.9q0 -.6 .6 -.7M4 3.3q-.2 .6 .3 .9M1.3 4.7q.5 -.2 .8 .1M3.3 4.8q.4 -.3 .8 0';
    // The same pores are drawn dark and then light, shifted by a fraction, which gives them depth.
    return {
      size: [5, 5],
      drawing:
        line(pores, low, 0.22, 'opacity=".38"') +
        `<g transform="translate(.15 .25)">${line(pores, high, 0.14, 'opacity=".28"')}</g>`,
    };
  },
  boucle: (colour) => {
    const [low, high] = both(colour);
    return {
      size: [4, 4],
      drawing:
        line('M.4 1a.7.7 0 1 1 1 .6M2.4 .8a.7.7 0 1 1 .9 .8M1.2 3a.7.7 0 1 1 1 .5', high, 0.35) +
        line(
          'M1.8 2.2a.6.6 0 1 0 .8-.7M3.4 3.6a.6.6 0 1 0-.6-.9M.2 2.6a.5.5 0 1 0 .7-.4',
          low,
          0.3,
        ),
    };
  },
  espiga: (colour) => {
    const [low, high] = both(colour);
    // The short strokes at the corners continue the diagonals of neighbouring tiles, whose line
    // ends would otherwise be cut off at the tile's edge.
    return {
      size: [4, 2],
      drawing:
        line('M0 2L2 0M-1 1L1-1M1 3L3 1', low, 0.45, 'opacity=".75"') +
        line('M4 2L2 0M5 1L3-1M3 3L1 1', high, 0.35, 'opacity=".6"'),
    };
  },
  rayas: (colour, second) => ({
    size: [9, 9],
    drawing:
      path('M0 0H3.2V9H0Z', second, 'opacity=".85"') +
      path('M5.4 0H6.2V9H5.4Z', second, 'opacity=".6"'),
  }),
  // Where the two bands cross, their opacities combine to 1 - 0.58 * 0.58, about 0.66, which gives
  // the stronger squares of a check.
  cuadros: (colour, second) => ({
    size: [12, 12],
    drawing:
      path('M0 0H4V12H0Z', second, 'opacity=".42"') +
      path('M0 0H12V4H0Z', second, 'opacity=".42"') +
      line('M8 0V12M0 8H12', lighter(colour, 0.5), 0.4, 'opacity=".6"'),
  }),
  hojas: (colour, second) => {
    const leaf = (x: number, y: number, turn: number) =>
      `<path transform="translate(${x} ${y}) rotate(${turn})" d="M0 0Q2.2-2.6 0-6Q-2.2-2.6 0 0Z" fill="${second}" opacity=".8"/>`;
    return {
      size: [14, 14],
      drawing:
        leaf(4, 7, 0) +
        leaf(4, 7, 58) +
        leaf(4, 7, -58) +
        leaf(11, 14, 180) +
        leaf(11, 14, 122) +
        leaf(11, 14, 238) +
        line('M4 7V10.5M11 14V10.5', second, 0.4),
    };
  },
  // The lines run from corner to corner, so they join those of the next tiles into diamonds.
  pespunte: (colour) => ({
    size: [10, 10],
    drawing: line('M0 0L10 10M10 0L0 10', darker(colour, 0.3), 0.5, 'stroke-dasharray="1.2 .8"'),
  }),
} satisfies Record<string, Weave>;

export type WeaveName = keyof typeof WEAVES;
/** Plain weaves to pick from at random. The most common ones are listed twice. */
export const EVERYDAY: WeaveName[] = [
  'lino',
  'lino',
  'terciopelo',
  'terciopelo',
  'piel',
  'boucle',
  'espiga',
];
/**
 * These draw with the second colour; the weaves in EVERYDAY ignore it.
 */
export const PRINTS: WeaveName[] = ['rayas', 'cuadros', 'hojas'];

/** Creates a fabric. `grain` scales its weave: 1 for furniture in a room, less for close-ups. */
export function cloth(
  id: string,
  weave: WeaveName,
  colour: string,
  second = lighter(colour, 0.6),
  grain = 1,
): Cloth {
  // The cast lets weaves that declare fewer parameters be called with both colours.
  const { size, drawing } = (WEAVES[weave] as Weave)(colour, second);
  return {
    fill: `url(#${id})`,
    colour,
    seam: darker(colour, 0.45),
    edge: lighter(colour, 0.25),
    definition:
      `<pattern id="${id}" width="${size[0]}" height="${size[1]}" patternUnits="userSpaceOnUse"` +
      `${grain === 1 ? '' : ` patternTransform="scale(${grain})"`}>` +
      `<path d="M0 0H${size[0]}V${size[1]}H0Z" fill="${colour}"/>${drawing}</pattern>`,
  };
}

type Shade = 'fall' | 'rise' | 'roll' | 'lying' | 'across' | 'puff';

/** Draws an upholstered part: the fabric, its shading, and a seam around it. */
export const covered = (d: string, { fill, seam }: Cloth, shade: Shade = 'fall') =>
  path(d, fill) +
  path(d, `url(#${shade})`, `stroke="${seam}" stroke-width=".55" stroke-opacity=".7"`);

/**
 * The darker line is 0.6 wider and so shows by 0.3 on each side of the piping.
 */
export const piping = (d: string, { edge, seam }: Cloth) =>
  line(d, seam, 1.3, 'opacity=".55"') + line(d, edge, 0.7);

/** Draws tufting on a covered part: deep buttons in a staggered grid, with folds between them. */
export function tufting(
  { seam, colour, edge }: Cloth,
  area: { left: number; right: number; bottom: number; top: number },
  columns: number,
  rows: number,
): string {
  const [w, h] = [(area.right - area.left) / columns, (area.top - area.bottom) / rows];
  // Even rows have their buttons on the borders between columns, odd ones in the middle of
  // columns. With 4 columns from -32 to 32, row 0 has -16, 0 and 16, and row 1 has -24, -8, 8 and
  // 24.
  const at = (column: number, row: number) =>
    [area.left + w * (column + (row % 2 ? 0.5 : 1)), -area.top + h * (row + 0.5)] as const;
  const buttons: (readonly [number, number])[] = [];
  const bulges: [number, number][] = [];
  let folds = '';
  for (let row = 0; row < rows; row += 1) {
    for (let column = 0; column < columns - (row % 2 ? 0 : 1); column += 1) {
      const [x, y] = at(column, row);
      buttons.push([x, y]);
      const down = row < rows - 1;
      for (const side of [-1, 1]) {
        // Folds run to the two neighbours in the next row, half a column to each side. From the
        // outer buttons of odd rows, one ends at the area's edge instead.
        const edgeX = x + (side * w) / 2;
        if (down) folds += `M${x} ${y}Q${x + side * w * 0.18} ${y + h * 0.55} ${edgeX} ${y + h}`;
      }
      // The middle of the diamond between this button and the place two rows below it.
      if (down) bulges.push([x, y + h]);
      if (row === 0) folds += `M${x} ${y}L${x} ${-area.top}`;
      if (row === rows - 1) folds += `M${x} ${y}L${x} ${-area.bottom}`;
    }
  }
  // Sheen, folds and buttons are collected before drawing because they form layers over the whole
  // area: a button has to cover the folds that end at it.
  return (
    bulges
      .map(([x, y]) => oval(x - w * 0.06, y - h * 0.12, w * 0.42, h * 0.72, 'url(#sheen)'))
      .join('') +
    line(folds, seam, 1.1, 'opacity=".5"') +
    `<g transform="translate(-.6 .5)">${line(folds, edge, 0.5, 'opacity=".4"')}</g>` +
    buttons
      .map(
        ([x, y]) =>
          `<circle cx="${x}" cy="${y}" r="2.6" fill="${seam}" opacity=".35"/>` +
          `<circle cx="${x}" cy="${y}" r="1.5" fill="${colour}" stroke="${seam}" stroke-width=".4"/>` +
          `<circle cx="${x - 0.4}" cy="${y - 0.5}" r=".5" fill="${edge}"/>`,
      )
      .join('')
  );
}

/** Draws vertical channels, as on a booth or a shell chair. */
export function channels(
  c: Cloth,
  left: number,
  right: number,
  bottom: number,
  top: number,
  count: number,
) {
  const width = (right - left) / count;
  return times(count, (i) => {
    const x = left + i * width;
    // The top is rounded by half the channel's width: at 10 wide and 60 high, the straight sides
    // stop at 55.
    const d = `M${x} ${-bottom}V${-top + width / 2}Q${x} ${-top} ${x + width / 2} ${-top}Q${x + width} ${-top} ${x + width} ${-top + width / 2}V${-bottom}Z`;
    return covered(d, c, 'roll');
  });
}

/**
 * The grain keeps its default of 1, so a close-up that needs a finer weave has to call `cloth`
 * itself.
 */
export const anyCloth = (luck: Luck, id: string, colour: string, second: string, printed = 0.18) =>
  cloth(id, luck.pick(luck.happens(printed) ? PRINTS : EVERYDAY), colour, second);
