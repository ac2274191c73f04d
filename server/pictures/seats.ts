/*
 * Makes seats without arms: a bench, and stools, dining chairs and poufs shown in groups. Each
 * maker picks its measurements from luck, then joins shapes from back to front around x = 0, with
 * the floor at y = 0. In the groups one drawing routine or one finished drawing is reused and
 * shifted sideways, which keeps the members alike.
 */
import { covered, piping, type Cloth } from './cloth';
import { darker, line, moved, oval, part, path, times } from './drawing';
import { cushion, legs, nails, type Maker } from './furniture';

/**
 * The seat gets either seams or a row of nails. Seams start 15 from the left end, so a bench 120
 * wide has seven, from -45 to 45.
 */
export const bench: Maker = ({ main, wood, metal }, luck) => {
  const w = luck.between(120, 150);
  const e = w / 2;
  const gold = luck.happens(0.4);
  return {
    width: w,
    height: 48,
    drawing:
      legs(-e + 4, e - 4, 30, gold ? metal : wood, luck.pick([0, 3, 5])) +
      path(`M${-e + 3} -32H${e - 3}V-28H${-e + 3}Z`, gold ? metal : wood) +
      cushion(-e, e, 31, 46, main, 7) +
      (luck.happens(0.6)
        ? times(Math.round(w / 15) - 1, (i) =>
            line(`M${-e + 15 * (i + 1)} -32V-45`, main.seam, 0.8, 'opacity=".55"'),
          )
        : nails([-e + 3, -33], [e - 3, -33], Math.round(w / 3.4), metal)),
  };
};

/**
 * One stool is built as a string and repeated, so all share the same back and material. Two stand
 * at -28 and 28, three at -56, 0 and 56.
 */
export const stools: Maker = ({ main, wood, metal }, luck) => {
  const withBack = luck.happens(0.6);
  const steel = luck.happens(0.5) ? darker(metal, 0.2) : wood;
  const one =
    path('M-14 -70H-11L-18 0H-21Z', steel) +
    path('M14 -70H11L18 0H21Z', steel) +
    path('M-17.5 -24H17.5V-21.5H-17.5Z', steel) +
    moved(
      0,
      -3,
      path('M-9 -70H-7L-11 0H-13Z', darker(steel, 0.4)) +
        path('M9 -70H7L11 0H13Z', darker(steel, 0.4)),
    ) +
    (withBack
      ? covered('M-20 -76Q-23 -104 -14 -105Q0 -108 14 -105Q23 -104 20 -76Z', main, 'rise')
      : '') +
    cushion(-20, 20, 68, 78, main, 5);
  const count = luck.pick([2, 3]);
  return {
    width: count * 56,
    height: withBack ? 106 : 83,
    drawing: times(count, (i) => moved((i - (count - 1) / 2) * 56, 0, one)),
  };
};

export const diningChairs: Maker = ({ main, wood }, luck) => {
  const h = luck.between(88, 100);
  // The underscore keeps this flag from hiding the imported oval function.
  const oval_ = luck.happens(0.4);
  const one =
    legs(-22, 22, 40, wood, 2) +
    path(`M-19 -40H-15L-14 ${-h + 14}H-18ZM19 -40H15L14 ${-h + 14}H18Z`, darker(wood, 0.2)) +
    (oval_
      ? `<ellipse cx="0" cy="${-h + 21}" rx="23" ry="24" fill="${wood}"/>` +
        covered(
          `M-20 ${-h + 21}A20 21 0 1 1 20 ${-h + 21}A20 21 0 1 1 -20 ${-h + 21}Z`,
          main,
          'puff',
        )
      : covered(part(-21, 21, 50, h, [9, 5], 0.6), main, 'rise')) +
    cushion(-24, 24, 38, 48, main, 6);
  return { width: 128, height: h, drawing: moved(-36, 0, one) + moved(36, 0, one) };
};

export const pouf: Maker = ({ main, second }, luck) => {
  const r = luck.between(30, 38);
  const drum = (c: Cloth, r: number, height: number) =>
    times(10, (i) => {
      // The vertical channels of a round pouf look narrower towards its sides.
      const [from, to] = [
        -Math.cos((i / 10) * Math.PI) * r,
        -Math.cos(((i + 1) / 10) * Math.PI) * r,
      ];
      // Rounds the lower edge, 5 deeper in the middle than at the sides. The lower limit of 0
      // keeps a rounding error at the rim from giving the root of a negative number.
      const drop = (x: number) => 5 * Math.sqrt(Math.max(0, 1 - (x / r) ** 2));
      return covered(
        `M${from} ${-height}H${to}V${drop(to) - 4}L${from} ${drop(from) - 4}Z`,
        c,
        'roll',
      );
    }) +
    oval(0, -height, r, 6.5, c.fill) +
    oval(0, -height, r, 6.5, '#fff', 'opacity=".16"') +
    piping(`M${-r} ${-height}A${r} 6.5 0 0 0 ${r} ${-height}`, c);
  return {
    width: 2 * r + 50,
    height: 46,
    drawing: moved(-22, 0, drum(main, r, 46)) + moved(r + 6, 2, drum(second, r * 0.66, 34)),
  };
};
