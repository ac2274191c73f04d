/*
 * Makes three kinds of sofa seen from the front, centred on x = 0 and standing at y = 0. Each
 * maker settles the width first and derives the rest from it. The order of joining is the order of
 * depth: back, front panel, seat cushions, then pillows or arms, so later parts hide the ends of
 * earlier ones.
 */
import { covered, piping, tufting } from './cloth';
import { moved, part, times } from './drawing';
import { cushion, legs, nails, pillow, rolledArm, type Maker } from './furniture';

export const straightSofa: Maker = ({ main, second, wood }, luck) => {
  const seats = luck.pick([2, 2, 3]);
  const [h, arm, a] = [luck.between(74, 84), luck.between(52, 60), luck.between(12, 20)];
  const w = seats * 62 + 2 * a;
  // Half the width between the arms. As w is built from 62 per seat plus both arms, seat below
  // comes out at 62 again.
  const inner = w / 2 - a;
  const seat = (2 * inner) / seats;
  // The signs stand for the left and right end. They also mirror each pillow's tilt, and the pair
  // is listed twice to be likelier.
  const pillows = luck.pick([[-1], [1], [-1, 1], [-1, 1]]);
  return {
    width: w,
    height: h,
    drawing:
      legs(-w / 2 + 4, w / 2 - 4, 13, wood, 1.5) +
      covered(part(-inner - 3, inner + 3, 20, h - 5, 6), main, 'rise') +
      times(seats, (i) =>
        covered(
          part(-inner + i * seat + 0.6, -inner + (i + 1) * seat - 0.6, 40, h, 7, 1),
          main,
          'rise',
        ),
      ) +
      covered(part(-inner, inner, 12, 30, 1), main, 'fall') +
      times(seats, (i) => cushion(-inner + i * seat, -inner + (i + 1) * seat, 28, 43, main, 6)) +
      pillows
        .map((s) =>
          pillow(s * (inner - 19), 45, luck.between(32, 38), s * luck.between(4, 14), second),
        )
        .join('') +
      covered(part(-w / 2, -inner + 1, 12, arm, [5, 2], 0.4), main, 'roll') +
      covered(part(inner - 1, w / 2, 12, arm, [5, 2], 0.4), main, 'roll'),
  };
};

/**
 * Here the width is chosen and the seats follow: 164 gets two cushions of 62, 196 three of 52.
 * Both arms come last and cover the ends of the nail row and cushions.
 */
export const chester: Maker = ({ main, metal, wood }, luck) => {
  const w = luck.pick([164, 196, 206]);
  const inner = w / 2 - 20;
  const seats = w > 180 ? 3 : 2;
  return {
    width: w,
    height: 74,
    drawing:
      legs(-w / 2 + 6, w / 2 - 6, 9, wood, 0) +
      covered(part(-w / 2 + 8, w / 2 - 8, 30, 74, [9, 2]), main, 'rise') +
      tufting(main, { left: -w / 2 + 12, right: w / 2 - 12, bottom: 42, top: 71 }, seats * 4, 3) +
      covered(part(-inner, inner, 8, 26, 1), main, 'fall') +
      times(seats, (i) =>
        cushion(
          -inner + (i * 2 * inner) / seats,
          -inner + ((i + 1) * 2 * inner) / seats,
          24,
          41,
          main,
          6,
        ),
      ) +
      nails([-inner + 2, -11], [inner - 2, -11], seats * 17, metal) +
      rolledArm(-w / 2 + 11, 8, 72, 12.5, main, metal) +
      rolledArm(w / 2 - 11, 8, 72, 12.5, main, metal),
  };
};

/**
 * Back and seat are single outlines computed from e, the half width, so that the curves stretch
 * with the sofa. The round pillow appears only some of the time.
 */
export const roundSofa: Maker = ({ main, second }, luck) => {
  const w = luck.between(180, 220);
  const e = w / 2;
  return {
    width: w,
    height: 76,
    drawing:
      covered(
        `M${-e} -34Q${-e - 1} -72 ${-e + 42} -74Q0 -80 ${e - 42} -74Q${e + 1} -72 ${e} -34L${e - 4} -14H${-e + 4}Z`,
        main,
        'rise',
      ) +
      covered(
        `M${-e + 12} -40Q0 -52 ${e - 12} -40Q${e - 2} -38 ${e - 3} -24Q${e - 5} -3 ${e - 22} -3H${-e + 22}Q${-e + 5} -3 ${-e + 3} -24Q${-e + 2} -38 ${-e + 12} -40Z`,
        main,
        'fall',
      ) +
      piping(`M${-e + 9} -36Q0 -44 ${e - 9} -36`, main) +
      pillow(-e + 48, 42, 34, -10, second) +
      (luck.happens(0.6)
        ? moved(e - 52, -56, covered('M-17 0A17 15 0 1 1 17 0A17 15 0 1 1 -17 0Z', second, 'puff'))
        : ''),
  };
};
