/** Matching colours for a room. `cloths` are pairs of a main and an accent colour for furniture. */
export type Palette = {
  /**
   * Like the other colours here, written with all six digits. The blending functions read two
   * digits per channel and can't handle the short form.
   */
  wall: string;
  floor: string;
  /**
   * One tone is enough, because drawings derive the shaded parts from it. Darkened by 0.35, as for
   * the base of the booth, `#7a4e30` becomes `#563723`.
   */
  wood: string;
  /**
   * Also the starting point for darker and lighter tones: the cord of the booth's lamps darkens
   * its metal by 0.4, which turns `#c09a55` into `#7b6237`.
   */
  metal: string;
  /**
   * The order within a pair matters, as `material` takes the first colour as the main one and the
   * second as the accent. Each palette needs at least one pair, because that function unpacks the
   * pair it picks.
   */
  cloths: [string, string][];
};

/**
 * `material` picks a palette first and then one of its pairs, so it doesn't combine cloth colours
 * from different palettes. A new entry therefore has to work by itself, and each of its pairs
 * should suit the same wall, floor, wood and metal.
 */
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
