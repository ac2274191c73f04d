/*
 * Supplies the surroundings of a piece of furniture: standing objects at its sides and framed
 * pictures on the wall above it. Coordinates put the floor line at y = 0 with negative y upwards,
 * and each prop is drawn around x = 0 so that it can be shifted into place. The outward walk along
 * each side relies on a prop's declared width, while the pictures fill whatever height the frame
 * leaves over the piece. Sizes, colours and choices come from the luck passed in, so the order of
 * calls to it decides the result.
 */
import type { Luck } from '../luck';
import { darker, disc, lighter, line, moved, oval, path, shadow, times } from './drawing';
import type { Piece } from './furniture';
import type { Palette } from './palettes';
import type { Frame } from './room';

type Prop = (palette: Palette, luck: Luck) => Piece;

/**
 * The pole is drawn before the shade, which hides its top end: the pole stops 20 below the top,
 * the shade 28 below. The glow has a radius of 62 and so spreads well past the declared width of
 * 44.
 */
const floorLamp: Prop = ({ metal, wall }, luck) => {
  const shade = lighter(wall, 0.65);
  const h = luck.between(148, 165);
  return {
    width: 44,
    height: h,
    drawing:
      disc(0, -h + 12, 62, 'url(#glow)') +
      oval(0, -1.5, 13, 3, darker(metal, 0.3)) +
      path(`M-.9 -2V${-h + 20}h1.8V-2Z`, metal) +
      path(`M-13 ${-h}H13L20 ${-h + 28}H-20Z`, shade) +
      path(`M-13 ${-h}H13L20 ${-h + 28}H-20Z`, 'url(#roll)', 'opacity=".5"'),
  };
};

const plant: Prop = ({ wall, cloths }, luck) => {
  const pot = mixPot(cloths, luck);
  const green = luck.pick(['#48684a', '#3d6657', '#6a7f4b', '#2f5742']);
  const h = luck.between(70, 125);
  const leaves = luck.pick([9, 11, 13]);
  return {
    width: 52,
    height: h + 30,
    drawing:
      times(leaves, (i) => {
        // Fans the leaves evenly from -72 to 72 degrees with a little jitter: with 9 leaves, the
        // first is near -72, the fifth near 0. Dividing by leaves - 1 needs at least two leaves.
        const turn = -72 + (144 * i) / (leaves - 1) + luck.between(-6, 6);
        // Leaves shorten as they lean: an upright one may have the full h, one at 72 degrees at
        // most about 62% of it.
        const long = h * (1 - Math.abs(turn) / 190) * luck.between(0.75, 1);
        const tone = mixLeaf(green, wall, luck);
        // Leaves grow from y = -30, just below the pot's rim at -32, so the pot drawn afterwards
        // covers their bases.
        return `<g transform="translate(0 -30) rotate(${turn * 0.8})">${path(`M0 0Q${-long * 0.12} ${-long * 0.6} 0 ${-long}Q${long * 0.12} ${-long * 0.6} 0 0Z`, tone)}${line(`M0 0V${-long * 0.9}`, lighter(tone, 0.3), 0.5)}</g>`;
      }) +
      path('M-15 -32H15L11.5 0H-11.5Z', pot) +
      path('M-15 -32H15L11.5 0H-11.5Z', 'url(#roll)'),
  };
};
/**
 * Usable by plant although declared below it, because plant's body runs only once besides calls
 * it.
 */
const mixPot = (cloths: Palette['cloths'], luck: Luck) => lighter(luck.pick(cloths)[0], 0.25);
const mixLeaf = (green: string, wall: string, luck: Luck) =>
  luck.happens(0.5) ? darker(green, luck.between(0, 0.2)) : lighter(green, luck.between(0, 0.18));

const sideTable: Prop = ({ wood, cloths, metal }, luck) => {
  const vase = lighter(luck.pick(cloths)[1], 0.15);
  return {
    width: 46,
    height: 84,
    drawing:
      path('M-15 -50H-12.6L-16 0H-18ZM15 -50H12.6L16 0H18Z', darker(wood, 0.15)) +
      oval(0, -51, 22, 3.6, wood) +
      path('M-22 -51A22 3.6 0 0 0 22 -51V-48.5A22 3.6 0 0 1 -22 -48.5Z', darker(wood, 0.3)) +
      (luck.happens(0.5)
        ? path('M-6 -52Q-11 -64 -3.5 -70V-74H3.5V-70Q11 -64 6 -52Z', vase) +
          path('M-6 -52Q-11 -64 -3.5 -70V-74H3.5V-70Q11 -64 6 -52Z', 'url(#roll)') +
          times(
            5,
            (i) =>
              line(
                `M0 -73Q${(i - 2) * 3} -84 ${(i - 2) * 7} ${-96 + Math.abs(i - 2) * 5}`,
                '#8a7a55',
                0.7,
              ) + disc((i - 2) * 7, -96 + Math.abs(i - 2) * 5, 2.2, '#dcc79a'),
          )
        : path('M-12 -53H8V-56H-12ZM-10 -56H9V-59H-10Z', vase) +
          path('M-10 -56H9V-59H-10Z', darker(vase, 0.35)) +
          path('M-4 -59.5H4L3 -66H-3Z', metal)),
  };
};

/**
 * The second plant entry doubles its chance of being picked.
 */
const PROPS = [floorLamp, plant, sideTable, plant];

/** Draws objects on both sides of a piece of furniture, up to the edges of the picture. */
export function besides(palette: Palette, frame: Frame, piece: Piece, luck: Luck): string {
  let drawing = '';
  for (const side of [-1, 1] as const) {
    // Turns both edges into positive distances from the centre; side restores the sign when a prop
    // is placed.
    const reach = side < 0 ? -frame.left : frame.right;
    let x = piece.width / 2 + 8;
    let last: Prop | undefined;
    // More than 16 units must be left, which is less than any prop's width, so the outermost prop
    // may be cut off by the picture's edge.
    while (reach - x > 16) {
      // Comparing by identity removes both plant entries after a plant, so the same kind never
      // stands twice in a row.
      const make = luck.pick(PROPS.filter((p) => p !== last));
      last = make;
      const prop = make(palette, luck);
      // Sometimes leaves a gap: x still moves on by the prop's width, and last still remembers the
      // prop that was left out.
      if (luck.happens(0.86)) {
        const at = side * (x + prop.width / 2);
        drawing += moved(at, -9, shadow(0, prop.width * 0.9, 4) + prop.drawing);
      }
      x += prop.width + luck.between(14, 50);
    }
  }
  return drawing;
}

/** Draws pictures on the wall above a piece of furniture, if there is room for them. */
export function above(palette: Palette, frame: Frame, piece: Piece, luck: Luck): string {
  // Lower edge of the pictures, at least 104 above the floor line, so that they don't sink behind
  // a low piece: a bench 48 high gives 104, not 64.
  const base = Math.max(piece.height + 16, 104);
  // Height left below the picture's top after a margin of 8. With top at -140 and base at 104 only
  // 28 remain, so nothing is hung.
  const free = -frame.top - base - 8;
  if (free < 34) return '';
  const size = Math.min(free, luck.between(44, 78));
  const count = luck.pick(piece.width > 130 ? [1, 2, 3] : [1, 1, 2]);
  return times(count, (i) => {
    const w = size * 0.76;
    // Centres the row on x = 0 with gaps of 9: two pictures 38 wide sit at -23.5 and 23.5.
    const x = (i - (count - 1) / 2) * (w + 9);
    return moved(x, -base - size, artwork(w, size, palette, luck));
  });
}

/**
 * The origin is the middle of the upper edge, which is why above shifts it by base plus size to
 * put the lower edge at base.
 */
function artwork(w: number, h: number, { wood, cloths }: Palette, luck: Luck) {
  const [a, b] = luck.pick(cloths);
  const paper = '#f4ecdf';
  // The motifs are functions, so only the one picked gets built. Their points are fractions of w
  // and h and scale with the frame.
  const inside = luck.pick([
    () =>
      disc(0, h * 0.42, w * 0.2, a) +
      path(`M${-w * 0.36} ${h * 0.86}Q${-w * 0.1} ${h * 0.48} ${w * 0.36} ${h * 0.86}Z`, b),
    () =>
      path(
        `M${-w * 0.24} ${h * 0.82}V${h * 0.45}A${w * 0.24} ${w * 0.24} 0 0 1 ${w * 0.24} ${h * 0.45}V${h * 0.82}Z`,
        a,
      ) + disc(w * 0.06, h * 0.6, w * 0.14, b),
    () =>
      times(3, (i) =>
        path(
          `M${-w * 0.34} ${h * (0.22 + i * 0.2)}H${w * 0.34}v${h * 0.14}H${-w * 0.34}Z`,
          i % 2 ? b : a,
        ),
      ),
    () =>
      line(
        `M0 ${h * 0.84}Q${w * 0.05} ${h * 0.5} 0 ${h * 0.2}M0 ${h * 0.6}Q${w * 0.2} ${h * 0.5} ${w * 0.24} ${h * 0.32}M0 ${h * 0.7}Q${-w * 0.2} ${h * 0.6} ${-w * 0.24} ${h * 0.42}`,
        a,
        1.6,
      ),
  ])();
  return (
    path(`M${-w / 2 + 1.5} 2H${w / 2 + 1.5}V${h + 2}H${-w / 2 + 1.5}Z`, '#000', 'opacity=".22"') +
    path(`M${-w / 2} 0H${w / 2}V${h}H${-w / 2}Z`, wood) +
    path(`M${-w / 2 + 2} 2H${w / 2 - 2}V${h - 2}H${-w / 2 + 2}Z`, paper) +
    inside
  );
}
