/*
 * Draws small upholstery supplies, each as a size and a drawing laid out around (0, 0), some of
 * them marked as lying flat. Makers receive a colour, luck and a cloth, and use whichever of these
 * the object needs. Volume comes from layering: a dark or shadowed shape first, the body over it,
 * then a gradient or thin highlights. Since nothing is sorted later, the order of joining decides
 * what lies on top.
 */
import { darker, dashed, disc, lighter, line, moved, path, times } from './drawing';
import { BEECH, both, BRASS, slab, STEEL, type ThingMaker } from './things';

/**
 * Shows the end of a roll as separate rings 0.7 apart: r = 3.6 gives five, from 3.25 down to 0.45.
 * Rounding the count down keeps the last radius positive. The core shrinks with small rolls.
 */
const spiral = (x: number, y: number, r: number, colour: string) =>
  disc(x, y, r, lighter(colour, 0.25)) +
  times(
    Math.floor(r / 0.7),
    (i) =>
      `<circle cx="${x}" cy="${y}" r="${r - 0.35 - i * 0.7}" fill="none" stroke="${darker(colour, 0.25)}" stroke-width=".16"/>`,
  ) +
  disc(x, y, Math.min(1.1, r * 0.3), '#7a5a3c') +
  disc(x, y, Math.min(0.7, r * 0.2), '#2b2019');

/**
 * Nine slanted threads climb one unit each and shorten by 0.08 per side to follow the taper of the
 * body.
 */
export const spool: ThingMaker = (colour) => ({
  size: [9, 12],
  drawing:
    both(slab(-3.6, 4.4, 7.2, 1.4, 0.6), BEECH, 'roll') +
    both('M-3 4.4L-2.2 -4.6H2.2L3 4.4Z', colour, 'roll') +
    times(9, (i) =>
      line(`M${-2.9 + i * 0.08} ${3.6 - i}L${2.9 - i * 0.08} ${3 - i}`, darker(colour, 0.3), 0.16),
    ) +
    both(slab(-2.5, -5.8, 5, 1.2, 0.5), BEECH, 'roll') +
    line('M2.8 3Q6 4 5 6.4T7 7', colour, 0.25),
});

export const buttons: ThingMaker = (colour, luck, cloth) => ({
  size: [14, 10],
  lies: true,
  drawing: (
    [
      [-4.2, -1.4],
      [0.3, 1.8],
      [4.4, -1],
      [-0.4, -3.2],
      [-3.2, 3],
      [4, 3.4],
    ] as const
  )
    .map(([x, y], i) => {
      const r = 1.9;
      // Cycles through three finishes, so each occurs twice among the six buttons: darker, cloth,
      // lighter.
      const fill =
        i % 3 === 0 ? darker(colour, 0.1) : i % 3 === 1 ? cloth.fill : lighter(colour, 0.35);
      return (
        disc(x + 0.3, y + 0.5, r, '#000', 'opacity=".25"') +
        disc(x, y, r, fill) +
        disc(x, y, r, 'url(#puff)')
      );
    })
    .join(''),
});

/**
 * The loose strip is drawn first so that the roll hides its left end. Rings shrink from 8.2 to
 * 1.2, and the dark core of 1.4 covers the last one.
 */
export const webbing: ThingMaker = (_, luck) => {
  const jute = luck.pick(['#c9a878', '#d9c39a']);
  const stripe = luck.pick(['#8f3a2e', '#2f3a44', '#6f7d4a']);
  return {
    size: [24, 17],
    drawing:
      both('M-2 4.6H12V8.4H-2Z', jute, 'fall') +
      path('M-2 5.4H12V6H-2ZM-2 7H12V7.6H-2Z', stripe) +
      disc(-3.6, 0, 8.4, darker(jute, 0.15)) +
      times(8, (i) => disc(-3.6, 0, 8.2 - i, i % 2 ? jute : lighter(jute, 0.25))) +
      disc(-3.6, 0, 1.4, '#3a2d22') +
      disc(-3.6, 0, 8.4, 'url(#puff)'),
  };
};

export const zip: ThingMaker = (colour) => {
  // One centre line is stroked several times with ever thinner widths, so each layer leaves the
  // edge of the one below visible. The slider is placed by hand near its end at (12, -5) and has
  // to move if the path changes.
  const d = 'M-12 5Q-9 -6 -2 -2T7 3Q11 4 12 -5';
  return {
    size: [30, 18],
    lies: true,
    drawing:
      line(d, darker(colour, 0.35), 4.6) +
      line(d, colour, 4.1) +
      line(d, darker(colour, 0.3), 1.2) +
      dashed(d, '#d5dadd', 1, '.4 .3') +
      moved(
        12,
        -4.4,
        both(slab(-1.3, -1.8, 2.6, 3.4, 0.7), BRASS, 'puff') +
          both(slab(-0.6, 1, 1.2, 4, 0.5), BRASS, 'roll'),
        'rotate(8)',
      ),
  };
};

export const foam: ThingMaker = (_, luck) => {
  const colour = luck.pick(['#efe0a4', '#f2c9c0', '#cfdcc0', '#e9e6dd']);
  const slabs = luck.pick([1, 2, 3]);
  const pores = (x: number, y: number, w: number, h: number) =>
    times(26, () =>
      disc(
        x + luck.between(0, w),
        y + luck.between(0, h),
        luck.between(0.08, 0.2),
        darker(colour, 0.3),
        'opacity=".5"',
      ),
    );
  // Fewer slabs are thicker: one is 10.5, two are 6 and three 4.5 each.
  const thick = 9 / slabs + 1.5;
  return {
    size: [27, 20],
    drawing: times(slabs, (i) => {
      // Stacks upwards from y = 8, so three slabs have their front edges at 3.5, -1 and -5.5.
      // Drawing from the bottom lets each slab cover part of the top of the one below.
      const y = 8 - thick * (i + 1);
      return (
        path(`M-12 ${y}L-6 ${y - 5}H13L8 ${y}Z`, lighter(colour, 0.35)) +
        path(`M8 ${y}L13 ${y - 5}V${y + thick - 5.6}L8 ${y + thick - 0.5}Z`, darker(colour, 0.2)) +
        path(`M-12 ${y}H8V${y + thick - 0.5}H-12Z`, colour) +
        pores(-11.5, y + 0.3, 19, thick - 1)
      );
    }),
  };
};

export const fabricRoll: ThingMaker = (_, luck, cloth) => {
  const one = (y: number, x = 0) =>
    both(slab(x - 11, y - 3.6, 23, 7.2), cloth.fill, 'lying') +
    spiral(x - 11, y, 3.6, cloth.colour);
  // Keeps the arrangements as functions, so that just the chosen one is built: a roll with a loose
  // end, two stacked rolls or a tilted one.
  const pile = luck.pick([
    () => both('M-4 2H9V8.8Q2 7.4 -7 8.6Q-4 6 -4 2Z', cloth.fill, 'fall') + one(0),
    () => one(3.6, -0.8) + one(-3.4, 0.9),
    () => moved(0, 0, one(0), 'rotate(-14)'),
  ]);
  return { size: [28, 15], drawing: pile() };
};

/**
 * Four strips overlap, tilted 5 and -7 degrees in turn; the fine dashes, repeating every 0.5, mark
 * the single staples.
 */
export const staples: ThingMaker = () => ({
  size: [20, 14],
  lies: true,
  drawing: times(4, (i) =>
    moved(
      -1 + i * 1.3,
      -4 + i * 2.7,
      both(slab(-7, -1, 14, 2), STEEL, 'lying') +
        dashed('M-6.9 0H6.9', '#5f676c', 2, '.08 .42', 'opacity=".7"'),
      `rotate(${i % 2 ? -7 : 5})`,
    ),
  ),
});

export const nails: ThingMaker = (_, luck) => ({
  size: [15, 11],
  lies: true,
  drawing: times(22, () => {
    const angle = luck.between(0, 6.283);
    // The square root spreads the nails evenly over the area: half the radius encloses a quarter
    // of it, and a draw of 0.25 gives 0.5. Without it they would crowd in the middle.
    const far = Math.sqrt(luck.between(0, 1));
    const [x, y] = [Math.cos(angle) * far * 6, Math.sin(angle) * far * 4];
    return (
      disc(x + 0.2, y + 0.35, 1, '#000', 'opacity=".3"') +
      disc(x, y, 1, BRASS) +
      disc(x, y, 1, 'url(#puff)')
    );
  }),
});

export const cord: ThingMaker = (colour) => ({
  size: [18, 15],
  lies: true,
  drawing:
    times(6, (i) => {
      // Rings lie 0.95 apart while the dark stroke is 1.05 wide, so neighbours touch and no
      // background shows between them sideways.
      const r = 7.4 - i * 0.95;
      const ring = (stroke: string, width: number, more = '') =>
        `<ellipse rx="${r}" ry="${r * 0.84}" fill="none" stroke="${stroke}" stroke-width="${width}" ${more}/>`;
      return (
        ring(darker(colour, 0.35), 1.05) +
        ring(lighter(colour, 0.15), 0.8) +
        ring(darker(colour, 0.2), 0.8, 'stroke-dasharray=".2 .5"')
      );
    }) + line('M7 2Q9.5 5 6.5 7', lighter(colour, 0.15), 0.9),
});

export const glue: ThingMaker = (colour) => ({
  size: [9, 24],
  drawing:
    both(slab(-3.3, -7, 6.6, 18, 0.6), colour, 'roll') +
    both(slab(-3.3, -3, 6.6, 8), '#f3ece0', 'roll') +
    path('M-1.7 1.4Q0 -2.6 1.7 1.4Q1.7 3 0 3T-1.7 1.4Z', colour) +
    both('M-3.3 -7Q-3 -8.6 -1.8 -8.8H1.8Q3 -8.6 3.3 -7Z', STEEL, 'roll') +
    both(slab(-1.5, -11.5, 3, 2.8, 0.5), '#2f3336', 'roll'),
});

export const hide: ThingMaker = (colour) => {
  // The outline is symmetrical about x = 0, so a point changed on one side needs its mirror image
  // changed as well.
  const d =
    'M-2 -9Q0 -11 2 -9Q4 -8 9 -10Q12 -9 10 -5Q8 -1 9 2Q13 5 12 9Q8 10 6 7Q2 9 0 8T-6 7Q-8 10 -12 9Q-13 5 -9 2Q-8 -1 -10 -5Q-12 -9 -9 -10Q-4 -8 -2 -9Z';
  return {
    size: [26, 22],
    lies: true,
    drawing:
      both(d, colour, 'puff') + line('M0 -8Q.6 0 0 7', darker(colour, 0.25), 0.3, 'opacity=".5"'),
  };
};

export const spring: ThingMaker = () => ({
  size: [12, 16],
  drawing: times(7, (i) => {
    // Narrows the waist: the radius is 4.6 at both ends and 2.9 at the fourth of the seven coils.
    const r = 4.6 - Math.sin((i / 6) * Math.PI) * 1.7;
    const y = -6 + i * 2;
    // The full ring is dark; the lighter arc goes over its lower half only, which reads as the
    // front of the coil.
    return `<ellipse cx="0" cy="${y}" rx="${r}" ry="1.5" fill="none" stroke="#6f777c" stroke-width=".8"/><path d="M${-r} ${y}A${r} 1.5 0 0 0 ${r} ${y}" fill="none" stroke="#ccd2d5" stroke-width=".5"/>`;
  }),
});
