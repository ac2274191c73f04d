import {
  darker,
  disc,
  lighter,
  line,
  moved,
  oval,
  path,
  shadow,
  times,
  type Luck,
} from './drawing';
import type { Piece } from './furniture';

/** Colours that live well together in one room. The first cloth dominates, the second answers it. */
export type Palette = {
  wall: string;
  floor: string;
  wood: string;
  metal: string;
  cloths: [string, string][];
};

export const PALETTES: Palette[] = [
  {
    wall: '#c9d0c1',
    floor: '#b48a62',
    wood: '#7a4e30',
    metal: '#c09a55',
    cloths: [
      ['#2f5d50', '#d9a25a'],
      ['#c4703f', '#f0e6d4'],
      ['#efe6d6', '#3f6b5c'],
    ],
  },
  {
    wall: '#27323d',
    floor: '#5d4433',
    wood: '#8a5a38',
    metal: '#c9a25c',
    cloths: [
      ['#c08a3e', '#eadfca'],
      ['#963f31', '#d9b98a'],
      ['#d9cdb8', '#b4693c'],
    ],
  },
  {
    wall: '#e9dfd0',
    floor: '#c9a57b',
    wood: '#6d4529',
    metal: '#b08d4f',
    cloths: [
      ['#7d4a31', '#e3c9a1'],
      ['#3b596b', '#d98f55'],
      ['#a9562f', '#efe3cf'],
    ],
  },
  {
    wall: '#c78c6f',
    floor: '#80543a',
    wood: '#4e3020',
    metal: '#d0a862',
    cloths: [
      ['#f0e5d4', '#8c3a2c'],
      ['#2c4a45', '#e7c08a'],
      ['#5b2e2a', '#e9c9ab'],
    ],
  },
  {
    wall: '#59656f',
    floor: '#a98b6b',
    wood: '#5b3b27',
    metal: '#c9a760',
    cloths: [
      ['#d6b35a', '#f0e8d8'],
      ['#e7e1d6', '#c2603a'],
      ['#9db5ad', '#f1e4cb'],
    ],
  },
  {
    wall: '#dfc3b6',
    floor: '#9c7455',
    wood: '#6b4229',
    metal: '#c19a58',
    cloths: [
      ['#6e2f3b', '#efd9c3'],
      ['#2f5361', '#f0c9a8'],
      ['#f3ebe1', '#a34f4b'],
    ],
  },
  {
    wall: '#7d8264',
    floor: '#b99468',
    wood: '#593a24',
    metal: '#cda85e',
    cloths: [
      ['#e6d9bf', '#b5552b'],
      ['#b5552b', '#f0e3c9'],
      ['#2b3b35', '#d3b071'],
    ],
  },
  {
    wall: '#f0ece4',
    floor: '#d3b58d',
    wood: '#86603f',
    metal: '#b9944f',
    cloths: [
      ['#1f4f60', '#e0a25b'],
      ['#b9673a', '#e9dcc7'],
      ['#70805d', '#f2e5c8'],
    ],
  },
  {
    wall: '#2e4a5d',
    floor: '#8e6a4b',
    wood: '#4c3222',
    metal: '#d0a95f',
    cloths: [
      ['#d98e4a', '#efe4d2'],
      ['#e8e0d0', '#d98e4a'],
      ['#7ea3ac', '#f1dcb8'],
    ],
  },
  {
    wall: '#d8b36c',
    floor: '#7a563b',
    wood: '#44291a',
    metal: '#8d6a34',
    cloths: [
      ['#24453f', '#f0e0bd'],
      ['#8a2f2b', '#f3dcb5'],
      ['#f2eadb', '#2f5a66'],
    ],
  },
  {
    wall: '#6b3035',
    floor: '#4e3628',
    wood: '#7c5034',
    metal: '#d3ad67',
    cloths: [
      ['#d9bc92', '#2e4d46'],
      ['#2e4f49', '#e0b585'],
      ['#cb7a44', '#f0dcc0'],
    ],
  },
  {
    wall: '#d5d9dc',
    floor: '#a99f92',
    wood: '#3c3029',
    metal: '#8f9499',
    cloths: [
      ['#3a3f47', '#d08a45'],
      ['#c7793f', '#f0ebe3'],
      ['#5d7d8f', '#f0dfc0'],
    ],
  },
  {
    wall: '#b9c7cc',
    floor: '#bf9c78',
    wood: '#6a4a34',
    metal: '#b89557',
    cloths: [
      ['#e0d2bb', '#44687a'],
      ['#b04e3a', '#f2e6d6'],
      ['#284a5c', '#d8b98a'],
    ],
  },
  {
    wall: '#3b4a3c',
    floor: '#7f5f45',
    wood: '#9a6b45',
    metal: '#cfa75b',
    cloths: [
      ['#e9dcc4', '#b7623a'],
      ['#b98a4b', '#efe3cc'],
      ['#8fa68a', '#f2e3c4'],
    ],
  },
];

export type Frame = { left: number; right: number; top: number; bottom: number };
/** The wall meets the floor a little above the line on which the furniture stands. */
const BACK = 20;

type Wall = (frame: Frame, colour: string, luck: Luck) => string;

const grid = (from: number, to: number, step: number) =>
  Array.from({ length: Math.max(0, Math.ceil((to - from) / step)) }, (_, i) => from + i * step);

const panelled: Wall = ({ left, right, top }, colour) => {
  const [low, high] = [darker(colour, 0.16), lighter(colour, 0.25)];
  const frameAt = (x: number, y: number, w: number, h: number) =>
    `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="none" stroke="${low}" stroke-width="1.1"/>` +
    `<rect x="${x + 1}" y="${y + 1}" width="${w}" height="${h}" fill="none" stroke="${high}" stroke-width=".6"/>`;
  const start = -44 - 96 * Math.ceil((-left - 44) / 96);
  return (
    grid(start, right, 96)
      .map(
        (x) =>
          frameAt(x + 5, -BACK - 84, 78, 68) +
          frameAt(x + 5, Math.min(top - 40, -320), 78, Math.max(300, -top) - 70),
      )
      .join('') +
    path(`M${left} ${-BACK - 96}H${right}v4H${left}Z`, high, 'opacity=".8"') +
    path(`M${left} ${-BACK - 92}H${right}v1H${left}Z`, low)
  );
};

const slats: Wall = ({ left, right, top }, colour) => {
  const wood = darker(colour, 0.22);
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

/** Daylight through a window that stands outside the picture. */
function daylight({ left, top }: Frame, luck: Luck) {
  const [x, y] = [left + luck.between(10, 60), Math.max(top + 6, -210)];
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
  const boards = grid(Math.floor((left - 60) / width) * width, right + 60, width)
    .map((x, i) => {
      const far = x * 0.86;
      const next = (x + width) * 0.86;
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

/** A piece in its room, framed so that it fills the picture whatever the picture's shape. */
export function roomAround(palette: Palette, frame: Frame, luck: Luck): string {
  const { left, right, top } = frame;
  const wall = luck.pick([panelled, slats, twoTone, bricks, arch, plain, plain, panelled]);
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

type Prop = (palette: Palette, luck: Luck) => Piece;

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
        const turn = -72 + (144 * i) / (leaves - 1) + luck.between(-6, 6);
        const long = h * (1 - Math.abs(turn) / 190) * luck.between(0.75, 1);
        const tone = mixLeaf(green, wall, luck);
        return `<g transform="translate(0 -30) rotate(${turn * 0.8})">${path(`M0 0Q${-long * 0.12} ${-long * 0.6} 0 ${-long}Q${long * 0.12} ${-long * 0.6} 0 0Z`, tone)}${line(`M0 0V${-long * 0.9}`, lighter(tone, 0.3), 0.5)}</g>`;
      }) +
      path('M-15 -32H15L11.5 0H-11.5Z', pot) +
      path('M-15 -32H15L11.5 0H-11.5Z', 'url(#roll)'),
  };
};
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

const PROPS = [floorLamp, plant, sideTable, plant];

/** Things beside the piece, from it outwards, as far as the picture reaches. */
export function besides(palette: Palette, frame: Frame, piece: Piece, luck: Luck): string {
  let drawing = '';
  for (const side of [-1, 1] as const) {
    const reach = side < 0 ? -frame.left : frame.right;
    let x = piece.width / 2 + 8;
    let last: Prop | undefined;
    while (reach - x > 16) {
      const make = luck.pick(PROPS.filter((p) => p !== last));
      last = make;
      const prop = make(palette, luck);
      if (luck.happens(0.86)) {
        const at = side * (x + prop.width / 2);
        drawing += moved(at, -9, shadow(0, prop.width * 0.9, 4) + prop.drawing);
      }
      x += prop.width + luck.between(14, 50);
    }
  }
  return drawing;
}

/** Pictures on the wall above the piece, when there is room for them. */
export function above(palette: Palette, frame: Frame, piece: Piece, luck: Luck): string {
  const base = Math.max(piece.height + 16, 104);
  const free = -frame.top - base - 8;
  if (free < 34) return '';
  const size = Math.min(free, luck.between(44, 78));
  const count = luck.pick(piece.width > 130 ? [1, 2, 3] : [1, 1, 2]);
  return times(count, (i) => {
    const w = size * 0.76;
    const x = (i - (count - 1) / 2) * (w + 9);
    return moved(x, -base - size, artwork(w, size, palette, luck));
  });
}

function artwork(w: number, h: number, { wood, cloths }: Palette, luck: Luck) {
  const [a, b] = luck.pick(cloths);
  const paper = '#f4ecdf';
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
