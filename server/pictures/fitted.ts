/*
 * Draws four large pieces: a booth, a bed, a car seat and an armchair frame. Each maker takes its
 * sizes and variants from `luck`, then joins SVG strings into one drawing, centred at x = 0 with
 * the floor at y = 0. The strings are ordered from back to front, so moving one changes what it
 * hides. Fixed heights, such as those of the table or the bedding, don't change with the random
 * size.
 */
import { channels, covered, piping, tufting } from './cloth';
import {
  darker,
  disc,
  lighter,
  line,
  mix,
  moved,
  oval,
  part,
  path,
  shadow,
  times,
} from './drawing';
import { cushion, pillow, type Maker } from './furniture';

/** A restaurant booth with its table and the lamps over it. */
export const booth: Maker = ({ main, second, wood, metal }, luck) => {
  const w = luck.between(210, 240);
  const h = luck.between(112, 128);
  // Half the width, so that the booth reaches from `-e` to `e`.
  const e = w / 2;
  // The lamp is drawn around its own origin, near the rim of the shade, and then moved to 46 cm
  // above the booth. Its outline is painted twice, first in the metal's colour and then with a
  // gradient that makes it look round.
  const lamp = (x: number) =>
    moved(
      x,
      -h - 46,
      line('M0 -900V-14', darker(metal, 0.4), 0.8) +
        disc(0, 4, 42, 'url(#glow)') +
        path('M-3 -15H3L4 -12Q17 -8 18 3H-18Q-17 -8 -4 -12Z', metal) +
        path('M-3 -15H3L4 -12Q17 -8 18 3H-18Q-17 -8 -4 -12Z', 'url(#roll)') +
        oval(0, 3, 18, 2.2, '#ffedc2'),
    );
  // The plates lie on the table top, whose centre is at y = -77, so these heights must change
  // along with it.
  const plate = (x: number) => oval(x, -77.5, 10, 1.9, '#f6f1e8') + oval(x, -77.8, 6, 1, '#dcd5c8');
  // The table comes after the bench and the pillow because it stands in front of them. The rail on
  // top sticks out by 3 cm at each end, and the 10 cm added to the width leave another 2 cm beyond
  // it.
  return {
    width: w + 10,
    height: h,
    hangs: true,
    drawing:
      path(part(-e, e, 0, 14), darker(wood, 0.35)) +
      (luck.happens(0.5)
        ? covered(part(-e, e, 40, h, [8, 2]), main, 'rise') +
          tufting(main, { left: -e + 3, right: e - 3, bottom: 50, top: h - 4 }, 9, 4)
        : path(part(-e, e, 40, h - 9), main.colour) + channels(main, -e, e, 40, h, 13)) +
      path(`M${-e - 3} ${-h + 1}H${e + 3}V${-h - 4}H${-e - 3}Z`, wood) +
      covered(part(-e, e, 13, 34, 1), main, 'fall') +
      cushion(-e - 1, e + 1, 32, 46, main, 9) +
      pillow(-e + 26, 50, 30, -8, second) +
      shadow(0, 90, 5, 3) +
      path('M-3 -74H3L4 0H-4Z', darker(metal, 0.35)) +
      oval(0, 1, 24, 4, darker(metal, 0.45)) +
      path('M-56 -77A56 6.5 0 0 0 56 -77V-74A56 6.5 0 0 1 -56 -74Z', darker(wood, 0.3)) +
      oval(0, -77, 56, 6.5, lighter(wood, 0.12)) +
      plate(-30) +
      plate(30) +
      path('M-3 -78Q-5 -86 -1.5 -90V-95H1.5V-90Q5 -86 3 -78Z', '#3f5b48') +
      lamp(-44) +
      lamp(44),
  };
};

/** A bed with an upholstered headboard, seen from its foot end. */
export const headboard: Maker = ({ main, second }, luck) => {
  const w = luck.between(168, 196);
  const h = luck.between(118, 140);
  const [e, linen] = [w / 2, '#f4efe6'];
  const style = luck.pick(['canales', 'capitoné', 'paneles', 'arco'] as const);
  // Each upper corner takes up 34 cm of the width. Even the narrowest headboard, 168 cm, keeps a
  // straight top edge of 100 cm between them.
  const arch = `M${-e} -30V${-h + 30}Q${-e} ${-h} ${-e + 34} ${-h}H${e - 34}Q${e} ${-h} ${e} ${-h + 30}V-30Z`;
  // The variants are functions, and only the chosen one is called, so the others draw nothing and
  // take nothing from `luck`.
  const back = {
    canales: () => channels(main, -e, e, 30, h, luck.pick([8, 11])),
    capitoné: () =>
      covered(part(-e, e, 30, h, [10, 0]), main, 'across') +
      tufting(main, { left: -e + 4, right: e - 4, bottom: 46, top: h - 4 }, 8, 4),
    paneles: () =>
      times(3, (row) =>
        times(4, (column) => {
          // With a width of 180 the columns start at -90, -45, 0 and 45, and each row lies 34 cm
          // below the last. Trimming 0.4 cm from both sides and making the panels 33.2 cm high
          // leaves gaps of 0.8 cm.
          const [x, top] = [-e + (column * w) / 4, h - row * 34];
          return covered(part(x + 0.4, x + w / 4 - 0.4, top - 33.2, top, 3, 0.3), main, 'puff');
        }),
      ),
    // Without its Z the outline stays open, so the piping gets no segment along the bottom edge.
    arco: () => covered(arch, main, 'across') + piping(arch.replace('Z', ''), main),
  }[style]();
  // `x` is the middle of the pillow and `y` the height of its lower edge above the floor. The
  // linen keeps the other properties of the main cloth and replaces just its fill and seam colour.
  const pillowAt = (x: number, wide: number, tall: number, y: number) =>
    moved(
      x,
      -y,
      covered(
        `M${-wide / 2} 0Q${-wide / 2 - 3} ${-tall} ${-wide / 2 + 5} ${-tall}Q0 ${-tall - 5} ${wide / 2 - 5} ${-tall}Q${wide / 2 + 3} ${-tall} ${wide / 2} 0Z`,
        { ...main, fill: linen, seam: '#a89f90' },
        'rise',
      ),
    );
  // Half the width of the bedding, 8 cm less than that of the headboard. At a width of 180 it is
  // 82, so the two pillows are 74 wide and reach from 4 to 78 on either side of the middle.
  const b = e - 8;
  // The bedding follows the pillows to cover their lower edges, and the throw lies over it. Its
  // five creases start at even distances, the first at `-b + 20` and the last at `b - 20`, hence
  // the division by 4.
  return {
    width: w + 6,
    height: h,
    drawing:
      back +
      pillowAt(-b / 2, b - 8, 34, 62) +
      pillowAt(b / 2, b - 8, 34, 62) +
      pillow(-24, 58, 34, -5, second) +
      pillow(20, 57, 32, 7, main) +
      covered(
        `M${-b} -62Q0 -68 ${b} -62L${b + 7} -34V-8H${-b - 7}V-34Z`,
        { ...main, fill: linen, seam: '#a89f90' },
        'fall',
      ) +
      covered(
        `M${-b - 4} -47Q0 -53 ${b + 4} -47L${b + 9} -32V-5Q0 -2 ${-b - 9} -5V-32Z`,
        second,
        'fall',
      ) +
      times(5, (i) =>
        line(
          `M${-b + 20 + (i * (2 * b - 40)) / 4} -30Q${-b + 16 + (i * (2 * b - 34)) / 4} -18 ${-b + 18 + (i * (2 * b - 36)) / 4} -5`,
          second.seam,
          0.7,
          'opacity=".35"',
        ),
      ),
  };
};

/** A car's sports seat, removed and placed on a stand. */
export const carSeat: Maker = ({ main, second, wood }, luck) => {
  const h = luck.between(112, 120);
  // Every x is multiplied by `s`, so 1 gives the right side and -1 its mirror image.
  const bolster = (s: 1 | -1) =>
    covered(
      `M${s * 15} -44L${s * 28} -46Q${s * 33} -72 ${s * 25} ${-h + 27}Q${s * 22} ${-h + 20} ${s * 14} ${-h + 22}Q${s * 18} -74 ${s * 15} -44Z`,
      main,
      'across',
    ) +
    line(
      `M${s * 16.8} -47Q${s * 19.5} -74 ${s * 16} ${-h + 25}`,
      second.colour,
      0.7,
      'stroke-dasharray="1.8 1.2"',
    );
  // Decided once, so that the middle of the back and of the seat get the same cloth.
  const centre = luck.happens(0.5);
  // The bolsters must follow the cross seams of the back, because they hide the ends of those
  // lines. The headrest likewise covers the upper part of its rods.
  return {
    width: 84,
    height: h,
    drawing:
      path('M-34 -20H34V-15H-34ZM-30 -15H-25L-29 0H-34ZM30 -15H25L29 0H34Z', wood) +
      path('M-26 -26H26V-20H-26Z', '#3a3d40') +
      path(
        `M-7 ${-h + 22}V${-h + 10}H-5V${-h + 22}ZM7 ${-h + 22}V${-h + 10}H5V${-h + 22}Z`,
        '#9aa1a6',
      ) +
      covered(part(-14, 14, h - 18, h, [7, 5], 0.8), main, 'puff') +
      covered(
        `M-17 -40Q-22 -80 -15 ${-h + 22}Q0 ${-h + 17} 15 ${-h + 22}Q22 -80 17 -40Z`,
        centre ? second : main,
        'rise',
      ) +
      times(6, (i) =>
        line(
          `M${-16.5 - Math.sin(i / 2) * 1.4} ${-50 - i * 7}Q0 ${-47 - i * 7} ${16.5 + Math.sin(i / 2) * 1.4} ${-50 - i * 7}`,
          main.seam,
          0.8,
          'opacity=".55"',
        ),
      ) +
      bolster(-1) +
      bolster(1) +
      covered('M-19 -48Q0 -52 19 -48L23 -30Q0 -24 -23 -30Z', centre ? second : main, 'fall') +
      times(3, (i) =>
        line(
          `M${-19 - i} ${-44 + i * 5}Q0 ${-47 + i * 5.4} ${19 + i} ${-44 + i * 5}`,
          main.seam,
          0.8,
          'opacity=".5"',
        ),
      ) +
      covered('M-18 -47Q-30 -52 -33 -40L-35 -27Q-30 -22 -22 -26Z', main, 'across') +
      covered('M18 -47Q30 -52 33 -40L35 -27Q30 -22 22 -26Z', main, 'across') +
      covered('M-23 -31Q0 -25 23 -31L22 -24Q0 -18 -22 -24Z', main, 'fall'),
  };
};

/** An armchair stripped to its frame, with new webbing and the first springs. */
export const frame: Maker = ({ wood }, luck) => {
  // Keeps a quarter of the wood's own colour: `#7a4e30` becomes `#c49c6e`.
  const raw = mix(wood, '#dcb682', 0.75);
  const jute = '#d3b483';
  const h = luck.between(92, 104);
  const beam = (d: string) => path(d, raw) + path(d, 'url(#roll)', 'opacity=".6"');
  // Here `h` is the height of the band and hides the `h` of the chair. The coloured stripe follows
  // the longer side: a band of 50 by 5 gets a horizontal one.
  const band = (x: number, y: number, w: number, h: number) =>
    path(`M${x} ${y}h${w}v${h}h${-w}Z`, jute, `stroke="${darker(jute, 0.35)}" stroke-width=".5"`) +
    (w > h
      ? line(`M${x} ${y + h / 2}h${w}`, '#9a4a38', 0.5)
      : line(`M${x + w / 2} ${y}v${h}`, '#9a4a38', 0.5));
  // The upright bands are `h - 54` long, so they end at y = -48, on the cross rail, for any
  // height. The springs have wider rings at both ends than in the middle, and the front rail is
  // drawn after them to cover their feet.
  return {
    width: 84,
    height: h,
    drawing:
      beam(`M-30 0H-25V${-h + 6}Q-25 ${-h} -30 ${-h}ZM30 0H25V${-h + 6}Q25 ${-h} 30 ${-h}Z`) +
      beam(`M-30 ${-h}Q0 ${-h - 7} 30 ${-h}V${-h + 8}Q0 ${-h + 2} -30 ${-h + 8}Z`) +
      beam('M-30 -50H30V-45H-30Z') +
      times(4, (i) => band(-20.5 + i * 12, -h + 6, 5, h - 54)) +
      times(3, (i) => band(-25, -h + 15 + i * 11, 50, 5)) +
      beam('M-40 0H-35V-62H-40ZM40 0H35V-62H40Z') +
      beam('M-42 -66Q-34 -69 -27 -64V-60H-42ZM42 -66Q34 -69 27 -64V-60H42Z') +
      times(4, (i) =>
        moved(
          -22.5 + i * 15,
          -33,
          times(
            4,
            (k) =>
              `<ellipse cy="${-k * 3.4}" rx="${5.6 - (k % 3 ? 1 : 0)}" ry="1.7" fill="none" stroke="#8d9498" stroke-width=".9"/>`,
          ),
        ),
      ) +
      beam('M-40 -32H40V-23H-40Z') +
      times(
        5,
        (i) =>
          path(`M${-31 + i * 14} -33h6v6h-6Z`, jute) +
          disc(-29.5 + i * 14, -29, 0.5, '#5f676c') +
          disc(-26.5 + i * 14, -29, 0.5, '#5f676c'),
      ),
  };
};
