/*
 * Draws an upholsterer's tools as strings of SVG, each returned with its width and height in
 * centimetres around a middle at (0, 0). The path data is in SVG coordinates, so a negative y lies
 * above the middle. Pieces are joined in the order of painting, and a later one covers an earlier
 * one. Some drawings use the colour passed in, others pick one from `luck` or have fixed colours.
 */
import { darker, dashed, disc, lighter, line, moved, oval, path, times } from './drawing';
import { BEECH, both, slab, STEEL, type ThingMaker } from './things';

export const scissors: ThingMaker = (colour) => {
  // Multiplying each x by `s`, which is 1 or -1, mirrors one outline into both halves. The -1 half
  // is darker because it lies beneath.
  const blade = (s: 1 | -1) =>
    path(
      `M${s * -0.6} 0L${s * 2.1} -14.5Q${s * 1.4} -6 ${s * 1.5} .8Z`,
      s > 0 ? STEEL : '#8d9498',
    ) + line(`M${s * 0.3} -1L${s * 1.7} -12`, '#e6eaec', 0.25);
  const handle = (s: 1 | -1) =>
    path(
      `M${s * -1.4} -.8Q${s * -0.2} 4 ${s * 0.6} 5.2Q${s * -0.4} 12.6 ${s * 3.4} 12.6Q${s * 6.6} 12.4 ${s * 5.6} 7.8Q${s * 4.6} 4.4 ${s * 2.4} 3.6Q${s * 1} 2 ${s * 1.2} -.8Z`,
      s > 0 ? colour : darker(colour, 0.16),
    ) +
    oval(
      s * 3.2,
      8.4,
      1.5,
      2.9,
      '#000',
      `opacity=".32" transform="rotate(${s * -14} ${s * 3.2} 8.4)"`,
    );
  // The -1 handle and blade come first, so that the other half and the pivot cover them where they
  // cross.
  return {
    size: [12, 28],
    lies: true,
    drawing: moved(
      0,
      1,
      handle(-1) +
        blade(-1) +
        handle(1) +
        blade(1) +
        disc(0, 0, 0.9, '#d9dee1') +
        line('M-.5 -.3L.5 .3', '#6f777c', 0.25),
    ),
  };
};

/**
 * The handle starts at y = -11 and the middle of the head ends at -10.4, so they overlap by 0.6
 * and no gap shows.
 */
export const hammer: ThingMaker = () => ({
  size: [15, 30],
  lies: true,
  drawing:
    both(slab(-0.9, -11, 1.8, 25, 0.9), BEECH, 'roll') +
    both(
      'M-7 -13.4Q-2 -14.6 2 -13.8L6.6 -14.2V-11.2L2 -11.2Q-2 -10.4 -7 -12Z',
      '#7d858a',
      'lying',
    ) +
    both(slab(-1.4, -14.6, 2.8, 4.2, 0.5), '#8f979c', 'roll'),
});

/**
 * The dark line is 0.3 wider than the strip and shows as an edge of 0.15 on either side. The discs
 * of the roll shrink from a radius of 3.4 to 1, so the larger ones have to be painted first.
 */
export const tape: ThingMaker = (_, luck) => {
  const yellow = luck.pick(['#e8b93c', '#f1efe4', '#d9684a']);
  const d = 'M-13 3Q-8 -6 -2 0T7 0Q11 -3 14 2';
  return {
    size: [30, 14],
    lies: true,
    drawing:
      line(d, darker(yellow, 0.35), 2.5) +
      line(d, yellow, 2.2) +
      dashed(d, '#3a2d22', 2.2, '.12 .88', 'opacity=".6"') +
      disc(-13, 3, 3.8, darker(yellow, 0.25)) +
      times(4, (i) => disc(-13, 3, 3.4 - i * 0.8, i % 2 ? yellow : lighter(yellow, 0.2))) +
      disc(-13, 3, 0.6, '#3a2d22'),
  };
};

export const chalk: ThingMaker = (_, luck) => {
  const colour = luck.pick(['#f5f1e8', '#7fa6c9', '#e7a3a0']);
  return {
    size: [6, 6],
    drawing: both(
      'M0 -2.8Q.6 -2.8 1 -2L2.9 1.6Q3.2 2.6 2 2.6H-2Q-3.2 2.6 -2.9 1.6L-1 -2Q-.6 -2.8 0 -2.8Z',
      colour,
      'puff',
    ),
  };
};

export const needle: ThingMaker = (colour) => ({
  size: [16, 12],
  drawing:
    line('M-6 3A6.4 6.4 0 1 1 6 2.6', STEEL, 0.6) +
    line('M-5.9 2.6A6.3 6.3 0 0 1 0 -5.7', '#eef1f2', 0.2) +
    line('M6 2.6Q7 6 3 5T-3 6.2Q-6 6.4 -8 4.6', colour, 0.32),
});

export const stapler: ThingMaker = (colour) => ({
  size: [22, 16],
  lies: true,
  drawing:
    both(
      'M-10 -5H7Q10 -5 10 -2V1H3L1.6 8Q1.4 8.8 .6 8.8H-3Q-4 8.8 -3.8 7.8L-2.4 1H-10Q-11 1 -11 0V-4Q-11 -5 -10 -5Z',
      colour,
      'lying',
    ) +
    both(slab(-11, -1.4, 5, 4.4, 0.5), '#7d858a', 'lying') +
    both('M-8 -7.4L8 -6.6Q9.4 -6.4 9.4 -5H-8Q-9.4 -6.6 -8 -7.4Z', '#33373a', 'lying') +
    line('M-5 -3H3', lighter(colour, 0.5), 0.6),
});
