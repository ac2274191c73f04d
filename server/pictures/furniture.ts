import { channels, covered, piping, tufting, type Cloth } from './cloth';
import { darker, disc, lighter, line, moved, oval, part, path, times, type Luck } from './drawing';

/** What a piece is made of. */
export type Stuff = { main: Cloth; second: Cloth; wood: string; metal: string };
/** A piece stands on the floor with its middle at 0; sizes in centimetres. */
export type Piece = { width: number; height: number; drawing: string };
export type Maker = (stuff: Stuff, luck: Luck) => Piece;

const woodLeg = (x: number, height: number, lean: number, wood: string, thick = 4.4) =>
  path(
    `M${x - thick / 2} ${-height}H${x + thick / 2}L${x + lean + thick / 3.4} 0H${x + lean - thick / 3.4}Z`,
    wood,
  ) +
  path(
    `M${x} ${-height}H${x + thick / 2}L${x + lean + thick / 3.4} 0H${x + lean}Z`,
    '#000',
    'opacity=".22"',
  );

/** Four legs, the back ones darker and a little further in. */
export function legs(left: number, right: number, height: number, wood: string, lean = 2) {
  const back = darker(wood, 0.45);
  const h = height + 2;
  return (
    moved(
      0,
      -3,
      woodLeg(left + 7, h - 2, -lean / 2, back, 3.6) +
        woodLeg(right - 7, h - 2, lean / 2, back, 3.6),
    ) +
    woodLeg(left + 3, h, -lean, wood) +
    woodLeg(right - 3, h, lean, wood)
  );
}

/** A seat cushion seen from a little above: its top, its front and the piping between them. */
export function cushion(
  left: number,
  right: number,
  bottom: number,
  top: number,
  c: Cloth,
  depth = 5,
) {
  const d = `M${left + 2} ${-top}L${left + 6} ${-top - depth}H${right - 6}L${right - 2} ${-top}Z`;
  return (
    path(d, c.fill) +
    path(d, '#fff', 'opacity=".16"') +
    covered(part(left, right, bottom, top, 3.5, 0.8), c, 'fall') +
    piping(
      `M${left + 2.5} ${-top + 0.6}Q${(left + right) / 2} ${-top - 1.4} ${right - 2.5} ${-top + 0.6}`,
      c,
    )
  );
}

export function pillow(x: number, bottom: number, size: number, turn: number, c: Cloth) {
  const s = size / 2;
  const d = `M${-s} ${-s}Q0 ${-s * 0.82} ${s} ${-s}Q${s * 0.84} 0 ${s} ${s}Q0 ${s * 0.86} ${-s} ${s}Q${-s * 0.84} 0 ${-s} ${-s}Z`;
  return moved(x, -bottom - s, covered(d, c, 'puff'), `rotate(${turn})`);
}

const nails = (from: [number, number], to: [number, number], count: number, metal: string) =>
  times(count, (i) => {
    const share = i / (count - 1);
    const [x, y] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
    return disc(x, y, 0.75, metal) + disc(x - 0.2, y - 0.25, 0.28, lighter(metal, 0.6));
  });

/** The front of a rolled arm: a scroll on its panel, set with nails. */
function rolledArm(x: number, bottom: number, top: number, r: number, c: Cloth, metal: string) {
  const panel = `M${x - r * 0.72} ${-bottom}L${x - r * 0.8} ${-top + r * 1.4}A${r} ${r} 0 1 1 ${x + r * 0.8} ${-top + r * 1.4}L${x + r * 0.72} ${-bottom}Z`;
  return (
    covered(panel, c, 'roll') +
    line(
      `M${x} ${-top + r}a${r * 0.3} ${r * 0.3} 0 1 1 ${r * 0.3} ${r * 0.3}a${r * 0.62} ${r * 0.62} 0 0 1-${r * 0.9}-${r * 0.4}`,
      c.seam,
      0.7,
      'opacity=".6"',
    ) +
    nails([x - r * 0.55, -bottom - 2], [x - r * 0.6, -top + r * 2], 8, metal) +
    nails([x + r * 0.55, -bottom - 2], [x + r * 0.6, -top + r * 2], 8, metal)
  );
}

const club: Maker = ({ main, second, wood }, luck) => {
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

const wing: Maker = ({ main, second, wood, metal }, luck) => {
  const h = luck.between(108, 118);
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

const shell: Maker = ({ main, wood }, luck) => {
  const petals = luck.pick([7, 9]);
  const length = luck.between(56, 66);
  const spread = 66;
  const petal = (i: number) => {
    const half = (spread / (petals - 1)) * 0.0187 * length;
    return `<g transform="translate(0 -34) rotate(${-spread + (2 * spread * i) / (petals - 1)})">${covered(
      `M-4 0L${-half} ${-length + half}A${half} ${half} 0 0 1 ${half} ${-length + half}L4 0Z`,
      main,
      'roll',
    )}</g>`;
  };
  // From the outside in, so that the middle one lies on top.
  const order = Array.from({ length: petals }, (_, i) => i).sort(
    (a, b) => Math.abs(b - (petals - 1) / 2) - Math.abs(a - (petals - 1) / 2),
  );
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

const nordic: Maker = ({ main, second, wood }, luck) => {
  const h = luck.between(78, 86);
  const frame = (s: 1 | -1) =>
    path(`M${s * 34} -58H${s * 39}L${s * 42} 0H${s * 38}Z`, wood) +
    path(
      `M${s * 27} -57Q${s * 36} -63 ${s * 43} -57L${s * 42} -54H${s * 28}Z`,
      lighter(wood, 0.12),
    ) +
    path(`M${s * 28} -54H${s * 42}V-53H${s * 28}Z`, '#000', 'opacity=".25"');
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

const straightSofa: Maker = ({ main, second, wood }, luck) => {
  const seats = luck.pick([2, 2, 3]);
  const [h, arm, a] = [luck.between(74, 84), luck.between(52, 60), luck.between(12, 20)];
  const w = seats * 62 + 2 * a;
  const inner = w / 2 - a;
  const seat = (2 * inner) / seats;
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

const chester: Maker = ({ main, metal, wood }, luck) => {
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

const roundSofa: Maker = ({ main, second }, luck) => {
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

const bench: Maker = ({ main, wood, metal }, luck) => {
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

const stools: Maker = ({ main, wood, metal }, luck) => {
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

const diningChairs: Maker = ({ main, wood }, luck) => {
  const h = luck.between(88, 100);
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

const pouf: Maker = ({ main, second }, luck) => {
  const r = luck.between(30, 38);
  const drum = (c: Cloth, width: number, height: number) =>
    channels(c, -width, width, 3, height, 10) +
    oval(0, -height + 4, width, 6.5, c.fill) +
    oval(0, -height + 4, width, 6.5, '#fff', 'opacity=".16"') +
    piping(`M${-width} ${-height + 4}A${width} 6.5 0 0 0 ${width} ${-height + 4}`, c);
  return {
    width: 2 * r + 50,
    height: 46,
    drawing: moved(-22, 0, drum(main, r, 46)) + moved(r + 6, 2, drum(second, r * 0.66, 34)),
  };
};

export const MAKERS = {
  butaca: [club, wing, shell, nordic],
  sofa: [straightSofa, chester, roundSofa],
  banco: [bench],
  taburete: [stools],
  silla: [diningChairs],
  puf: [pouf],
} satisfies Record<string, Maker[]>;
