/*
 * Draws armchairs as SVG fragments in the colours and cloths of a palette, with measurements
 * varied by `luck`. Each maker returns its markup together with a width and height. The chairs
 * stand on y = 0 with x = 0 in the middle; paths written out here go up in negative y, while
 * `tufting` takes positive heights. Parts are joined from back to front, as later SVG elements
 * cover earlier ones.
 */
import { covered, piping, tufting } from './cloth';
import { darker, lighter, line, moved, oval, part, path } from './drawing';
import { cushion, legs, pillow, rolledArm, type Maker } from './furniture';

export const club: Maker = ({ main, second, wood }, luck) => {
  // The arms stay at least 14 below the back (62 against 76), so its top shows above them.
  const [h, arm] = [luck.between(76, 88), luck.between(56, 62)];
  const tufted = luck.happens(0.4);
  return {
    width: 88,
    height: h,
    drawing:
      legs(-42, 42, 12, wood) +
      covered(part(-36, 36, 34, h, [22, 4], 1), main, 'rise') +
      (tufted ? tufting(main, { left: -32, right: 32, bottom: 46, top: h - 5 }, 4, 3) : '') +
      covered(part(-28, 28, 11, 30, 2), main, 'fall') +
      cushion(-28, 28, 28, 44, main, 6) +
      (luck.happens(0.55) ? pillow(luck.between(-7, 7), 46, 32, luck.between(-9, 9), second) : '') +
      covered(part(-44, -26, 11, arm, [9, 3], 0.6), main, 'roll') +
      covered(part(26, 44, 11, arm, [9, 3], 0.6), main, 'roll'),
  };
};

export const wing: Maker = ({ main, second, wood, metal }, luck) => {
  const h = luck.between(108, 118);
  // Multiplying each x by `s` mirrors one outline for both sides: 30 becomes -30, and the heights
  // stay.
  const side = (s: 1 | -1) =>
    covered(
      `M${s * 30} ${-h + 8}Q${s * 44} ${-h + 2} ${s * 42} ${-h + 30}Q${s * 40} ${-74} ${s * 43} -58L${s * 27} -54Q${s * 29} ${-h + 40} ${s * 30} ${-h + 8}Z`,
      main,
      'across',
    );
  return {
    width: 86,
    height: h,
    drawing:
      legs(-38, 38, 15, wood, 1) +
      covered(
        `M-31 -36V${-h + 12}Q-28 ${-h} 0 ${-h - 4}Q28 ${-h} 31 ${-h + 12}V-36Z`,
        main,
        'rise',
      ) +
      (luck.happens(0.6)
        ? tufting(main, { left: -28, right: 28, bottom: 50, top: h - 4 }, 4, 5)
        : '') +
      side(-1) +
      side(1) +
      covered(part(-27, 27, 14, 32, 2), main, 'fall') +
      cushion(-27, 27, 30, 46, main, 5) +
      (luck.happens(0.5) ? pillow(0, 48, 30, luck.between(-8, 8), second) : '') +
      rolledArm(-35, 14, 64, 9, main, metal) +
      rolledArm(35, 14, 64, 9, main, metal),
  };
};

export const shell: Maker = ({ main, wood }, luck) => {
  const petals = luck.pick([7, 9]);
  const length = luck.between(56, 66);
  const spread = 66;
  const petal = (i: number) => {
    // With 7 petals and a length of 60, `half` is 66 / 6 * 0.0187 * 60, about 12.3. The petals are
    // 22 degrees apart, which sets their tips about 23 from each other, so neighbours overlap
    // slightly.
    const half = (spread / (petals - 1)) * 0.0187 * length;
    return `<g transform="translate(0 -34) rotate(${-spread + (2 * spread * i) / (petals - 1)})">${covered(
      `M-4 0L${-half} ${-length + half}A${half} ${half} 0 0 1 ${half} ${-length + half}L4 0Z`,
      main,
      'roll',
    )}</g>`;
  };
  // Draws the petals of the backrest from the outside in, so that the middle one is on top.
  const order = Array.from({ length: petals }, (_, i) => i).sort(
    (a, b) => Math.abs(b - (petals - 1) / 2) - Math.abs(a - (petals - 1) / 2),
  );
  // The middle petal starts at a height of 34 and reaches up by its full length, which gives the
  // total height.
  return {
    width: 2 * length * 0.95,
    height: 34 + length,
    drawing:
      legs(-30, 30, 20, wood, 4) +
      order.map(petal).join('') +
      covered('M-44 -40Q-46 -20 -26 -18H26Q46 -20 44 -40Q0 -30 -44 -40Z', main, 'fall') +
      oval(0, -42, 43, 7, main.fill) +
      oval(0, -42, 43, 7, '#fff', 'opacity=".14"') +
      piping('M-43 -41Q-30 -35 0 -35T43 -41', main),
  };
};

export const nordic: Maker = ({ main, second, wood }, luck) => {
  const h = luck.between(78, 86);
  const frame = (s: 1 | -1) =>
    path(`M${s * 34} -58H${s * 39}L${s * 42} 0H${s * 38}Z`, wood) +
    path(
      `M${s * 27} -57Q${s * 36} -63 ${s * 43} -57L${s * 42} -54H${s * 28}Z`,
      lighter(wood, 0.12),
    ) +
    path(`M${s * 28} -54H${s * 42}V-53H${s * 28}Z`, '#000', 'opacity=".25"');
  // The rear legs come first, darker and 3 higher than the front ones, so they look further away.
  // The two arm frames come last and cover the ends of the cushion.
  return {
    width: 86,
    height: h,
    drawing:
      moved(
        0,
        -3,
        path('M-30 -30H-27L-29 0H-31Z', darker(wood, 0.4)) +
          path('M30 -30H27L29 0H31Z', darker(wood, 0.4)),
      ) +
      covered(part(-30, 30, 36, h, 6, 1.2), main, 'rise') +
      (luck.happens(0.5)
        ? tufting(main, { left: -28, right: 28, bottom: 44, top: h }, 3, 2)
        : line(`M0 -46V${-h + 1}`, main.seam, 0.7, 'opacity=".5"')) +
      path('M-38 -30H38V-25H-38Z', wood) +
      cushion(-31, 31, 30, 44, main, 6) +
      (luck.happens(0.4)
        ? pillow(luck.between(-8, 8), 46, 28, luck.between(-12, 12), second)
        : '') +
      frame(-1) +
      frame(1),
  };
};
