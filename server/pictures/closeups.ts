/*
 * Draws pictures that fill their whole frame: fabric samples, a seam, tufting, shelves of rolls
 * and a cutting table. Each drawing takes a ratio of width to height and a `luck`, lays out a
 * frame centred on the origin with `sheet`, and passes it to `svg` with the markup and, where
 * cloths are used, their definitions. Layers go from the background to the front, since later
 * elements cover earlier ones. Cloth ids such as `main` must be unique within a picture, because
 * the fills refer to them.
 */
import { anyCloth, cloth, covered, tufting, EVERYDAY, PRINTS } from './cloth';
import type { Luck } from '../luck';
import { darker, dashed, disc, lighter, line, moved, path, svg, times } from './drawing';
import { PALETTES } from './palettes';
import { buttons, nails, spool, webbing } from './supplies';
import { chalk, hammer, needle, scissors, stapler, tape } from './tools';

type Closeup = (ratio: number, luck: Luck) => string;

/**
 * The origin is in the middle: a width of 30 at a ratio of 1.5 gives a height of 20, starting at
 * -15 and -10.
 */
const sheet = (width: number, ratio: number) => ({
  left: -width / 2,
  top: -width / ratio / 2,
  width,
  height: width / ratio,
});
const fill = ({ left, top, width, height }: ReturnType<typeof sheet>, colour: string) =>
  path(`M${left} ${top}h${width}v${height}h${-width}Z`, colour);

function boards(view: ReturnType<typeof sheet>, wood: string, luck: Luck) {
  const wide = 15;
  // One board more than the height needs leaves no bare strip at the bottom: 96 high takes 7
  // boards of 15, and 8 are drawn.
  return (
    fill(view, wood) +
    times(Math.ceil(view.height / wide) + 1, (i) => {
      const y = view.top + i * wide;
      const tone = luck.happens(0.5)
        ? darker(wood, luck.between(0.03, 0.14))
        : lighter(wood, luck.between(0.03, 0.12));
      return (
        path(`M${view.left} ${y}h${view.width}v${wide}h${-view.width}Z`, tone) +
        times(3, (k) => {
          const grain = y + 3 + k * 4;
          return line(
            `M${view.left} ${grain}Q${luck.between(-30, 0)} ${grain + luck.between(-2, 2)} ${view.left + view.width} ${grain + luck.between(-1, 1)}`,
            darker(wood, 0.3),
            0.25,
            'opacity=".4"',
          );
        }) +
        line(`M${view.left} ${y}h${view.width}`, darker(wood, 0.55), 0.5)
      );
    })
  );
}

/** A square of cloth with edges cut by pinking shears. */
function swatch(size: number) {
  const [half, teeth] = [size / 2, 12];
  const step = size / teeth;
  // Each tooth goes half a step along the side and out by `nx` and `ny`, then half a step on and
  // back in. At size 24 the first one is `l1 -0.5l1 0.5`. The four sides run clockwise and end
  // where they began.
  const side = (dx: number, dy: number, nx: number, ny: number) =>
    times(
      teeth,
      () =>
        `l${dx * step * 0.5 + nx} ${dy * step * 0.5 + ny}l${dx * step * 0.5 - nx} ${dy * step * 0.5 - ny}`,
    );
  return `M${-half} ${-half}${side(1, 0, 0, -0.5)}${side(0, 1, 0.5, 0)}${side(-1, 0, 0, 0.5)}${side(0, -1, -0.5, 0)}Z`;
}

export const swatches: Closeup = (ratio, luck) => {
  // Above a ratio of 1 the width grows by its root, which keeps the area at 96 * 96: at 2.5 the
  // frame is about 152 by 61. Below 1 the width stays 96 and the height grows.
  const view = sheet(96 * Math.max(1, Math.sqrt(ratio)), ratio);
  const { cloths, wood, floor } = luck.pick(PALETTES);
  const colours = cloths.flat();
  const size = luck.between(25, 30);
  const columns = Math.ceil(view.width / (size * 0.82)) + 1;
  const rows = Math.ceil(view.height / (size * 0.82)) + 1;
  // Each colour gives two samples, with the ids `a0`, `b0` and so on. The second colour of a `b`
  // sample is three places further, wrapping after six: 4 takes (4 + 3) % 6 = 1.
  const samples = colours.flatMap((colour, i) => [
    cloth(`a${i}`, luck.pick(EVERYDAY), colour),
    cloth(`b${i}`, luck.pick([...PRINTS, ...EVERYDAY]), lighter(colour, 0.2), colours[(i + 3) % 6]),
  ]);
  const shape = `<path id="cut" d="${swatch(size)}"/>`;
  const copy = (fill: string, more = '') => `<use href="#cut" fill="${fill}" ${more}/>`;
  return svg(
    view,
    boards(view, luck.pick([wood, floor]), luck) +
      times(columns * rows, (i) => {
        const [column, row] = [i % columns, Math.floor(i / columns)];
        // Centres are 0.84 of a size apart, so neighbours overlap by about a sixth before the
        // random shifts.
        const x = (column - (columns - 1) / 2) * size * 0.84 + luck.between(-2, 2);
        const y = (row - (rows - 1) / 2) * size * 0.84 + luck.between(-2, 2);
        // With 12 samples, the next column is 5 samples further and the next row 7, so direct
        // neighbours differ.
        const one = samples[(column * 5 + row * 7) % samples.length]!;
        return moved(
          x,
          y,
          copy('#000', 'opacity=".3" transform="translate(.7 1)"') +
            copy(one.fill) +
            copy('url(#across)'),
          `rotate(${luck.between(-9, 9)})`,
        );
      }),
    shape + samples.map(({ definition }) => definition).join(''),
  );
};

export const stitches: Closeup = (ratio, luck) => {
  const view = sheet(30 * Math.max(1, Math.sqrt(ratio)), ratio);
  const [a, b] = luck.pick(luck.pick(PALETTES).cloths);
  const thread = luck.pick([lighter(b, 0.3), '#e9d9b8', '#d98e4a']);
  const other = luck.happens(0.5) ? darker(a, 0.35) : b;
  const left = cloth('main', 'piel', a, b, 0.42);
  const right = cloth('second', luck.happens(0.6) ? 'piel' : 'espiga', other, a, 0.42);
  const tall = view.height;
  const bend = luck.between(-5, 5);
  const seam = (x: number) =>
    `M${x - bend} ${view.top - 2}Q${x + bend * 1.4} ${view.top + tall / 2} ${x - bend} ${view.top + tall + 2}`;
  // Closes the seam to a region on its right. Filled over the left cloth, which is drawn first, it
  // makes the seam the border between the two.
  const area = (d: string) => `${d}H${view.left + view.width + 20}V${view.top - 2}Z`;
  // Shadow and thread share the same dashes, so each stitch has its shadow beside it.
  const row = (x: number) =>
    dashed(seam(x), darker(a, 0.6), 0.75, '1.5 .7', 'transform="translate(.12 .22)" opacity=".8"') +
    dashed(seam(x), thread, 0.55, '1.5 .7', 'stroke-linecap="round"');
  const turn = luck.pick([0, 18, -24, 38]);
  // The corner shading is added outside the turned group, so it stays aligned with the frame.
  return svg(
    view,
    fill(view, a) +
      moved(
        0,
        0,
        path(`M-60 -60H60V60H-60Z`, left.fill) +
          covered(area(seam(0)), right, 'across') +
          line(seam(0.5), '#000', 2.6, 'opacity=".14"') +
          line(seam(0), '#000', 0.7, 'opacity=".6"') +
          line(seam(-0.6), '#fff', 0.5, 'opacity=".25"') +
          row(-2.2) +
          row(2.2),
        `rotate(${turn}) scale(1.3)`,
      ) +
      fill(view, 'url(#corner)'),
    left.definition + right.definition,
  );
};

/** A close-up of tufted upholstery that fills the picture. */
export const quilted: Closeup = (ratio, luck) => {
  const view = sheet(110 * Math.max(1, Math.sqrt(ratio)), ratio);
  const { left, top, width, height } = view;
  const c = cloth('main', 'terciopelo', luck.pick(luck.pick(PALETTES).cloths)[0]);
  // `tufting` takes heights and negates them, so the frame's y values change sign here: 110 high
  // gives 55 at the top and -55 at the bottom.
  const area = { left, right: left + width, bottom: -top - height, top: -top };
  return svg(
    view,
    covered(`M${left} ${top}h${width}v${height}h${-width}Z`, c, 'across') +
      tufting(c, area, Math.max(3, Math.round(width / 22)), Math.max(3, Math.round(height / 19))) +
      fill(view, 'url(#corner)'),
    c.definition,
  );
};

/** Shelves full of fabric rolls, seen from their ends. */
function shelves(
  left: number,
  top: number,
  width: number,
  height: number,
  colours: string[],
  luck: Luck,
) {
  const rows = Math.ceil(height / 26);
  return (
    path(`M${left} ${top}h${width}v${height}h${-width}Z`, '#2a1d15') +
    times(rows, (row) => {
      const floor = top + (row + 1) * 26;
      let x = left - luck.between(0, 8);
      let rolls = '';
      while (x < left + width) {
        const r = luck.between(6.5, 10.5);
        const colour = luck.pick(colours);
        // Rolls reach 0.2 into the plank, which is drawn after them, so they seem to stand on it.
        // Even the largest, 21 high, fits the 26 between shelves.
        rolls += roll(
          x + r,
          floor - r - 1.6,
          r,
          luck.happens(0.3) ? lighter(colour, 0.35) : colour,
        );
        x += 2 * r + 0.5;
      }
      return (
        rolls +
        path(`M${left} ${floor - 1.8}h${width}v2.6h${-width}Z`, '#9a6b45') +
        path(`M${left} ${floor + 0.8}h${width}v5h${-width}Z`, '#000', 'opacity=".35"')
      );
    })
  );
}

function roll(x: number, y: number, r: number, colour: string) {
  // The radii shrink by 1.3 from r - 0.6 and stay above zero: r = 8 gives 6 rings, from 7.4 down
  // to 0.9.
  const rings = Math.floor(r / 1.3);
  return (
    disc(x, y, r, darker(colour, 0.1)) +
    times(
      rings,
      (i) =>
        `<circle cx="${x}" cy="${y}" r="${r - 0.6 - i * 1.3}" fill="none" stroke="${i % 2 ? darker(colour, 0.35) : lighter(colour, 0.2)}" stroke-width=".5"/>`,
    ) +
    disc(x, y, 1.7, '#c9a67a') +
    disc(x, y, 1.1, '#20150f') +
    disc(x, y, r, 'url(#puff)')
  );
}

export const rolls: Closeup = (ratio, luck) => {
  const view = sheet(104 * Math.max(1, Math.sqrt(ratio)), ratio);
  const colours = [...luck.pick(PALETTES).cloths.flat(), ...luck.pick(PALETTES).cloths.flat()];
  return svg(
    view,
    shelves(view.left, view.top, view.width, view.height, colours, luck) +
      fill(view, 'url(#corner)'),
  );
};

const TOOLS = [scissors, hammer, tape, spool, chalk, needle, stapler, buttons, webbing, nails];

/** A cutting table from above, with tools around a piece of fabric. */
export const table: Closeup = (ratio, luck) => {
  const view = sheet(92 * Math.max(1, Math.sqrt(ratio)), ratio);
  const palette = luck.pick(PALETTES);
  const [a, b] = luck.pick(palette.cloths);
  // The last argument is the chance of a print, not the grain of the weave.
  const [main, second] = [anyCloth(luck, 'main', a, b, 0.3), anyCloth(luck, 'second', b, a, 0.3)];
  const { left, top, width: w, height: h } = view;
  const piece = (x: number, y: number, turn: number, c: typeof main) => {
    const d = `M${-w * 0.3} ${-h * 0.26}Q0 ${-h * 0.3} ${w * 0.32} ${-h * 0.24}L${w * 0.28} ${h * 0.28}Q0 ${h * 0.22} ${-w * 0.26} ${h * 0.3}Z`;
    return moved(
      x,
      y,
      path(d, '#000', 'opacity=".3" transform="translate(1 1.4)"') +
        covered(d, c, 'across') +
        dashed(d, lighter(c.colour, 0.7), 0.35, '2 1.4', 'transform="scale(.9)"'),
      `rotate(${turn})`,
    );
  };
  const [columns, rows] = ratio > 1.2 ? [4, 2] : ratio < 0.9 ? [2, 4] : [3, 3];
  // Sorting works in place, so the copy keeps the shared TOOLS in order.
  const tools = [...TOOLS].sort(() => luck.between(-1, 1));
  const spots = Array.from({ length: columns * rows }, (_, i) => i).filter(() =>
    luck.happens(0.85),
  );
  return svg(
    view,
    boards(view, luck.pick([palette.floor, lighter(palette.wood, 0.3)]), luck) +
      piece(left + w * 0.32, top + h * 0.36, luck.between(-20, 10), main) +
      piece(left + w * 0.72, top + h * 0.7, luck.between(-14, 20), second) +
      spots
        .map((spot, i) => {
          // At most 9 spots meet 10 tools, so no tool appears twice.
          const thing = tools[i % tools.length]!(
            luck.pick([a, b, '#b5452f', '#2b2f33']),
            luck,
            second,
          );
          const x = left + ((spot % columns) + 0.5) * (w / columns) + luck.between(-2, 2);
          const y = top + (Math.floor(spot / columns) + 0.5) * (h / rows) + luck.between(-2, 2);
          // The longer side has to fit both ways, as the tool may be turned by up to 90 degrees.
          // In a cell 30 wide and high, a tool 40 long shrinks to 30 * 0.98 / 40 = 0.735.
          const scale = Math.min(
            1,
            ((w / columns) * 0.98) / Math.max(...thing.size),
            ((h / rows) * 0.98) / Math.max(...thing.size),
          );
          return moved(
            x,
            y,
            disc(0.8, 1.2, Math.min(...thing.size) * 0.6, 'url(#shadow)', 'opacity=".4"') +
              thing.drawing,
            `rotate(${luck.pick([-40, -15, 0, 20, 55, 90])}) scale(${scale})`,
          );
        })
        .join('') +
      fill(view, 'url(#corner)'),
    main.definition + second.definition,
  );
};
