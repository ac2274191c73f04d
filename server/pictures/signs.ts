/*
 * Composes a square workshop logo from a background, an optional frame and an emblem. The caller's
 * number selects the emblem, while luck selects only the colours and the frame. Emblems are plain
 * functions of two colours: ink for the shape and ground for details that should look cut out of
 * it.
 */
import type { Luck } from '../luck';
import { dashed, disc, line, moved, part, path, svg, times } from './drawing';

/** Draws the emblem of a workshop's logo, in a square of 100 units centred at (0, 0). */
type Sign = (ink: string, ground: string) => string;

const armchair: Sign = (ink) =>
  path('M-20 -4V-16Q-20 -30 0 -30T20 -16V-4Q14 -2 13 8H-13Q-14 -2 -20 -4Z', ink) +
  path(
    'M-32 4A7.5 7.5 0 0 1 -17 4V13H17V4A7.5 7.5 0 0 1 32 4Q32 8 30 11V24H-30V11Q-32 8 -32 4Z',
    ink,
  ) +
  path('M-24 27H-18L-20 34H-23ZM24 27H18L20 34H23Z', ink);
/**
 * Rows hold 3, 2 and 3 diamonds; the middle row sits at x = -12 and 12, between those at -24, 0
 * and 24, so the diamonds interlock.
 */
const tufted: Sign = (ink, ground) =>
  times(3, (row) =>
    times(3 - (row % 2), (column) => {
      const [x, y] = [(column - (2 - (row % 2)) / 2) * 24, (row - 1) * 20];
      return (
        path(`M${x} ${y - 19}L${x + 11.5} ${y}L${x} ${y + 19}L${x - 11.5} ${y}Z`, ink) +
        disc(x, y, 3, ground)
      );
    }),
  );
const spoolAndNeedle: Sign = (ink, ground) =>
  path(part(-15, 15, 18, 25, 2), ink) +
  path(part(-15, 15, -25, -18, 2), ink) +
  path('M-11 -16H11V16H-11Z', ink) +
  line('M-11 -9L11 -13M-11 -2L11 -6M-11 5L11 1M-11 12L11 8', ground, 1.6) +
  line('M24 -28L24 22', ink, 2.6) +
  line('M11 12Q18 34 24 24', ink, 1.6);
const scissors: Sign = (ink) =>
  line('M-9 14L13 -28M9 14L-13 -28', ink, 5) +
  `<g fill="none" stroke="${ink}" stroke-width="5"><circle cx="-13" cy="21" r="8"/><circle cx="13" cy="21" r="8"/></g>`;
const hammer: Sign = (ink) =>
  moved(
    0,
    0,
    path(part(-3, 3, -32, 18, 2), ink) +
      path('M-20 -24Q-4 -30 8 -27L20 -28V-17L8 -18Q-4 -15 -20 -19Z', ink),
    'rotate(38)',
  );
const sofa: Sign = (ink) =>
  path(
    'M-26 -2V-10Q-26 -18 -18 -18H-1.5V6H-22Q-21 -1 -26 -2ZM26 -2V-10Q26 -18 18 -18H1.5V6H22Q21 -1 26 -2Z',
    ink,
  ) +
  path('M-36 6A6 6 0 0 1 -25 6V10H25V6A6 6 0 0 1 36 6V20H-36Z', ink) +
  path('M-30 22H-25L-27 28H-29ZM30 22H25L27 28H29Z', ink);
/**
 * Five ribs fan out around the point (0, 26), turned by -52 to 52 degrees in steps of 26.
 */
const shell: Sign = (ink) =>
  times(
    5,
    (i) =>
      `<path transform="translate(0 26) rotate(${(i - 2) * 26})" d="M-2 -8L-9.5 -42A9.5 9.5 0 0 1 9.5 -42L2 -8Z" fill="${ink}"/>`,
  ) + path(part(-20, 20, -34, -28, 2), ink);
const button: Sign = (ink, ground) =>
  disc(0, 0, 30, ink) +
  dashedRing(24, ground) +
  disc(-6, -6, 3.4, ground) +
  disc(6, -6, 3.4, ground) +
  disc(-6, 6, 3.4, ground) +
  disc(6, 6, 3.4, ground);
/**
 * Two half circles are needed, since an SVG arc that ends where it starts draws nothing.
 */
const dashedRing = (r: number, colour: string) =>
  dashed(`M${-r} 0A${r} ${r} 0 1 1 ${r} 0A${r} ${r} 0 1 1 ${-r} 0`, colour, 1.6, '5 3.4');

const SIGNS = [armchair, tufted, spoolAndNeedle, scissors, hammer, sofa, shell, button];

/**
 * The background comes first in each pair, the reverse of the order in which a sign takes its
 * colours.
 */
const INKS: [ground: string, ink: string][] = [
  ['#1f3a3d', '#e3c38a'],
  ['#f1e7d6', '#7c3b2a'],
  ['#2b2a2e', '#d9a441'],
  ['#c65d3b', '#fbeedd'],
  ['#dcd3c2', '#2f4a58'],
  ['#6d7a5a', '#f6edda'],
  ['#5a2733', '#eac7a0'],
  ['#f4f1ea', '#20242a'],
  ['#d9a94f', '#3a2a1c'],
  ['#2d4a63', '#f2e1c2'],
];

/**
 * The entry without a frame must stay first, because logo compares with FRAMES[0] to choose the
 * emblem's scale.
 */
const FRAMES: ((ink: string) => string)[] = [
  () => '',
  (ink) => `<circle r="44" fill="none" stroke="${ink}" stroke-width="2.2"/>`,
  (ink) =>
    `<circle r="44" fill="none" stroke="${ink}" stroke-width="1.4"/>${dashedRing(40.5, ink)}`,
  (ink) =>
    `<rect x="-43" y="-43" width="86" height="86" rx="10" fill="none" stroke="${ink}" stroke-width="2"/>`,
  (ink) => line('M0 -46L44 0L0 46L-44 0Z', ink, 1.8),
];

export function logo(number: number, luck: Luck): string {
  const [ground, ink] = luck.pick(INKS);
  const frame = luck.pick(FRAMES);
  // Wraps round the list, so neighbouring numbers get different emblems: 10 gives index 2. The
  // number must be whole and not negative, or no sign is found and the call throws.
  const sign = SIGNS[number % SIGNS.length]!(ink, ground);
  return svg(
    { left: -50, top: -50, width: 100, height: 100 },
    path('M-50 -50H50V50H-50Z', ground) +
      frame(ink) +
      moved(0, 0, sign, `scale(${frame === FRAMES[0] ? 1.05 : 0.74})`),
    '',
    400,
  );
}
