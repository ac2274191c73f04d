/*
 * Paints the empty room behind the furniture, from the back forwards: wall colour, wall pattern,
 * light, skirting board, floor and rug. Each layer may run past its lower edge because a later one
 * covers it. The floor line is y = 0, top is negative and bottom positive, and wall and floor meet
 * at y = -BACK. All patterns are laid out from the frame, starting at or beyond its left edge.
 */
import type { Luck } from '../luck';
import { darker, lighter, line, path } from './drawing';
import type { Palette } from './palettes';

export type Frame = { left: number; right: number; top: number; bottom: number };
/** How far the wall's lower edge is above the line on which furniture stands, in centimetres. */
const BACK = 20;

type Wall = (frame: Frame, colour: string, luck: Luck) => string;

/**
 * Includes from but not to: grid(0, 20, 7) gives 0, 7, 14. The list is empty if to is not above
 * from; step must be positive.
 */
const grid = (from: number, to: number, step: number) =>
  Array.from({ length: Math.max(0, Math.ceil((to - from) / step)) }, (_, i) => from + i * step);

const panelled: Wall = ({ left, right, top }, colour) => {
  const [low, high] = [darker(colour, 0.16), lighter(colour, 0.25)];
  const frameAt = (x: number, y: number, w: number, h: number) =>
    `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="none" stroke="${low}" stroke-width="1.1"/>` +
    `<rect x="${x + 1}" y="${y + 1}" width="${w}" height="${h}" fill="none" stroke="${high}" stroke-width=".6"/>`;
  // Steps left from -44 in whole panels until the edge is covered: a left of -130 starts at -140.
  // The panel at -44 has its frame from -39 to 39, so one is always centred behind the furniture.
  const start = -44 - 96 * Math.ceil((-left - 44) / 96);
  // The upper frame starts 40 above the picture, which hides its top edge, and ends at -126. In a
  // low picture its height is held at 0 instead of turning negative.
  return (
    grid(start, right, 96)
      .map(
        (x) =>
          frameAt(x + 5, -BACK - 84, 78, 68) +
          frameAt(x + 5, top - 40, 78, Math.max(0, -top + 40 - BACK - 106)),
      )
      .join('') +
    path(`M${left} ${-BACK - 96}H${right}v4H${left}Z`, high, 'opacity=".8"') +
    path(`M${left} ${-BACK - 92}H${right}v1H${left}Z`, low)
  );
};

const slats: Wall = ({ left, right, top }, colour) => {
  const wood = darker(colour, 0.22);
  // Starting at a multiple of 7 keeps the slats in the same places whatever the frame; 4.6 and 2.4
  // together fill one step.
  return grid(Math.floor(left / 7) * 7, right, 7)
    .map(
      (x) =>
        path(`M${x} ${top}h4.6V${-BACK}h-4.6Z`, colour) +
        path(`M${x + 4.6} ${top}h2.4V${-BACK}h-2.4Z`, wood),
    )
    .join('');
};

const twoTone: Wall = ({ left, right }, colour) =>
  path(`M${left} -125H${right}V${-BACK}H${left}Z`, darker(colour, 0.2)) +
  path(`M${left} -127H${right}v2H${left}Z`, lighter(colour, 0.4));

/**
 * Every brick draws its own shade, so the size of the frame decides how many numbers are used up
 * before the daylight and floor get theirs.
 */
const bricks: Wall = ({ left, right, top }, colour, luck) => {
  const rows = grid(top - 8, -BACK, 8);
  return (
    path(`M${left} ${top}H${right}V${-BACK}H${left}Z`, lighter(colour, 0.25)) +
    rows
      .map((y, row) =>
        grid(Math.floor(left / 24) * 24 - (row % 2 ? 12 : 0), right, 24)
          .map((x) =>
            path(`M${x + 0.6} ${y + 0.6}h22.8v6.8h-22.8Z`, darker(colour, luck.between(0, 0.14))),
          )
          .join(''),
      )
      .join('')
  );
};

const arch: Wall = (_, colour) =>
  path(`M-78 ${-BACK}V-130A78 78 0 0 1 78 -130V${-BACK}Z`, darker(colour, 0.16)) +
  line(`M-78 ${-BACK}V-130A78 78 0 0 1 78 -130V${-BACK}`, lighter(colour, 0.3), 1);

const plain: Wall = () => '';

/** Light on the wall from a window outside the picture. */
function daylight({ left, top }: Frame, luck: Luck) {
  // Follows the top of a low picture, but stays at -210 in a tall one: a top of -300 gives -210, a
  // top of -180 gives -174.
  const [x, y] = [left + luck.between(10, 60), Math.max(top + 6, -210)];
  // A pane falls 9 over a width of 26, so the second column, 30 further on, starts 10.4 lower to
  // continue that slope.
  const pane = (dx: number, dy: number) => `M${x + dx} ${y + dy}l26 9v38l-26-9Z`;
  return path(
    pane(0, 0) + pane(30, 10.4) + pane(0, 42) + pane(30, 52.4) + pane(0, 84) + pane(30, 94.4),
    '#fff6dc',
    'opacity=".2"',
  );
}

function floor({ left, right, bottom }: Frame, colour: string, luck: Luck) {
  const [low, high] = [darker(colour, 0.28), lighter(colour, 0.14)];
  const width = luck.pick([16, 22]);
  // Starts and ends 60 beyond the frame, because the back edge is drawn at only 0.86 of x.
  const boards = grid(Math.floor((left - 60) / width) * width, right + 60, width)
    .map((x, i) => {
      const far = x * 0.86;
      const next = (x + width) * 0.86;
      // Widening every x by the same factor makes the joints converge at one point above the
      // centre. With bottom at 46 the factor is about 1.35, so a joint at 50 ends near 67.
      const reach = 1 + (bottom + BACK) / 190;
      const d = `M${far} ${-BACK}H${next}L${next * reach} ${bottom}H${far * reach}Z`;
      return (
        path(d, i % 3 ? high : low, `opacity="${0.1 + 0.12 * (i % 2)}"`) +
        line(`M${far} ${-BACK}L${far * reach} ${bottom}`, low, 0.5, 'opacity=".6"')
      );
    })
    .join('');
  return path(`M${left} ${-BACK}H${right}V${bottom}H${left}Z`, colour) + boards;
}

const skirting = ({ left, right }: Frame, wall: string) =>
  path(`M${left} ${-BACK - 9}H${right}v9H${left}Z`, lighter(wall, 0.32)) +
  path(`M${left} ${-BACK - 0.8}H${right}v2.4H${left}Z`, '#000', 'opacity=".3"');

/** Draws an empty room: wall, daylight, skirting board, floor and sometimes a rug. */
export function roomAround(palette: Palette, frame: Frame, luck: Luck): string {
  const { left, right, top } = frame;
  // Panelled and plain walls are listed twice to come up more often.
  const wall = luck.pick([panelled, slats, twoTone, bricks, arch, plain, plain, panelled]);
  // Drawn before the wall pattern uses any luck, so whether there is a rug doesn't depend on the
  // frame's size.
  const rug = luck.happens(0.5);
  return (
    path(`M${left} ${top}H${right}V${-BACK}H${left}Z`, palette.wall) +
    wall(frame, palette.wall, luck) +
    (luck.happens(0.55) ? daylight(frame, luck) : '') +
    skirting(frame, palette.wall) +
    floor(frame, palette.floor, luck) +
    (rug ? carpet(frame, palette, luck) : '')
  );
}

/**
 * The scaled outline serves for shadow, rug and inner border; its front edge is 12% wider than its
 * back edge to suggest depth.
 */
function carpet({ left, right }: Frame, { cloths }: Palette, luck: Luck) {
  const colour = lighter(luck.pick(cloths)[1], 0.3);
  const half = Math.min((right - left) * 0.46, 150);
  const shape = (s: number) =>
    `M${-half * s} ${-9 * s + 2}H${half * s}L${half * 1.12 * s} ${13 * s + 2}H${-half * 1.12 * s}Z`;
  return (
    path(shape(1), darker(colour, 0.4), 'transform="translate(0 1.2)"') +
    path(shape(1), colour) +
    path(shape(0.9), 'none', `stroke="${darker(colour, 0.3)}" stroke-width="1"`)
  );
}
