/*
 * Draws portraits in a fixed space of about 200 by 200 units, with the face around (100, 92).
 * `person` chooses the sex and hairstyle by number and takes the other features from `luck`. A
 * hairstyle returns up to two layers, and the clothes, neck and face are drawn between them.
 * Choices are made by drawing from `luck` in the order in which the code runs, so adding, removing
 * or moving a draw can change the portraits that follow from it.
 */
import type { Luck } from '../luck';
import { darker, disc, lighter, line, mix, oval, path, svg, times } from './drawing';

/**
 * The order matters, because `person` tells the dark tones by their position: index modulo 7 above
 * 3, which means 4, 5 and 6. The last two, at 7 and 8, give 0 and 1 and count as light. A new tone
 * must fit this rule.
 */
const SKINS = [
  '#f3d3b8',
  '#eabf9a',
  '#dca878',
  '#c78a5c',
  '#a86b42',
  '#83502f',
  '#5f3823',
  '#f0c8ac',
  '#d19a6b',
];
/**
 * The first two must stay the dark ones that `person` cuts out for dark skin.
 */
const HAIR = [
  '#1f1713',
  '#2d1d15',
  '#4a2c1b',
  '#6d4325',
  '#94602f',
  '#c2924f',
  '#8e3d22',
  '#16161a',
];
/**
 * Replaces the whole list above for old people, and so colours their beards as well.
 */
const GREY = ['#8e8b87', '#b9b4ad', '#d8d3cb', '#5f5c5a'];
const GROUNDS = [
  '#d8b07a',
  '#8fa79a',
  '#c9836a',
  '#6f8a9c',
  '#e2cba4',
  '#a7946f',
  '#7f6a7d',
  '#4f6a63',
  '#d6a08d',
  '#b9c1b0',
  '#46586a',
  '#c7a24f',
];
const CLOTHES = [
  '#2f4a58',
  '#8c3f34',
  '#e9dfcf',
  '#3f5b48',
  '#c08a3e',
  '#3a3a40',
  '#6e7f8c',
  '#b7633f',
  '#5a3f4d',
  '#f2ece2',
];

/**
 * SVG of the hair behind the head and in front of it. The face is 62 units wide, centred at (100,
 * 92).
 */
type Hair = { behind?: string; over: string };
/**
 * Styles share one signature, so that `person` can call any of them, even though some ignore the
 * colour or `luck`.
 */
type HairStyle = (colour: string, luck: Luck) => Hair;

/**
 * The colour goes through `lighter`, so it needs six digits. That is why the bald styles pass
 * `#ffffff` and not the short form.
 */
const shine = (d: string, colour: string) => line(d, lighter(colour, 0.3), 1.6, 'opacity=".5"');
/**
 * Left open at the right temple, (129, 78). The style that uses it must add the hairline and close
 * the path.
 */
const CROWN = 'M67 92Q62 48 100 46Q138 48 133 92Q131 84 129 78';

const sideParted: HairStyle = (c) => ({
  over:
    path(`${CROWN}Q118 76 96 66Q80 80 71 78Q69 84 67 92Z`, c) + shine('M84 56Q104 48 122 60', c),
});
/**
 * Slightly transparent, so that some of the skin shows through the short hair.
 */
const cropped: HairStyle = (c) => ({
  over: path(
    'M68.5 86Q64 50 100 49Q136 50 131.5 86Q130 72 122 67Q100 61 78 67Q70 72 68.5 86Z',
    c,
    'opacity=".92"',
  ),
});
const quiff: HairStyle = (c) => ({
  over:
    path(
      'M67.5 90Q62 60 76 52Q92 36 116 43Q140 50 132.5 90Q130 74 125 68Q104 74 82 64Q72 72 67.5 90Z',
      c,
    ) + shine('M82 56Q98 44 116 50', c),
});
/**
 * Two mirrored patches at the temples. The top of the head stays bare and gets just a shine.
 */
const receding: HairStyle = (c) => ({
  over:
    path('M67.5 94Q64 74 75 61Q73 70 73 78Q72.5 86 70 93Z', c) +
    path('M132.5 94Q136 74 125 61Q127 70 127 78Q127.5 86 130 93Z', c) +
    shine('M88 58Q98 54 108 56', '#ffffff'),
});
const shaved: HairStyle = () => ({ over: shine('M84 60Q94 54 104 55', '#ffffff') });
/**
 * Surrounds the head with two arcs of discs, a wide one behind it and a smaller one in front.
 */
const curls: HairStyle = (c, luck) => {
  const ring = (r: number, size: number) =>
    times(13, (i) => {
      // Runs from 1.08π on the left, over the top, to -0.08π on the right, so both ends dip a
      // little below the centre. The seventh disc (`i` = 6) is at half π, straight above: with a
      // radius of 33 it sits at (100, 50).
      const angle = Math.PI * (1.08 - (i / 12) * 1.16);
      return disc(
        100 + Math.cos(angle) * r,
        86 - Math.sin(angle) * (r + 3),
        size + luck.between(-1, 1),
        c,
      );
    });
  return {
    behind: ring(33, 10),
    over: ring(29, 7.5) + shine('M80 54Q88 47 96 48M108 47Q116 49 121 55', c),
  };
};
const afro: HairStyle = (c) => ({
  behind: disc(100, 76, 50, c) + shine('M66 52Q78 34 98 32', c),
  over: path('M67.5 88Q60 46 100 44Q140 46 132.5 88Q128 72 114 67Q100 63 86 67Q72 72 67.5 88Z', c),
});
/**
 * The long hair falls to about y = 170, but the clothes are drawn over that layer and hide it
 * where it meets the shoulders.
 */
const long: HairStyle = (c) => ({
  behind: path(
    'M63 88Q58 44 100 43Q142 44 137 88Q138 130 148 162Q124 172 100 170Q76 172 52 162Q62 130 63 88Z',
    c,
  ),
  over:
    path('M66 104Q58 46 100 45Q142 46 134 104Q131 78 102 58Q74 76 66 104Z', c) +
    shine('M76 68Q84 54 98 51', c),
});
const bob: HairStyle = (c) => ({
  behind: path(
    'M62 92Q56 42 100 42Q144 42 138 92Q140 112 134 130Q118 138 100 136Q82 138 66 130Q60 112 62 92Z',
    c,
  ),
  over:
    path('M67 98Q60 46 100 45Q140 46 133 98Q131 86 128 79Q100 84 72 79Q69 86 67 98Z', c) +
    shine('M78 60Q98 50 120 60', c),
});
/**
 * The knot reaches from y = 25 to 55, so most of it stands out above the head, which starts at 53.
 */
const bun: HairStyle = (c) => ({
  behind: disc(100, 40, 15, c) + shine('M91 36Q98 29 107 33', c),
  over:
    path('M68 90Q62 48 100 47Q138 48 132 90Q130 74 118 65Q100 58 82 65Q70 74 68 90Z', c) +
    shine('M82 58Q92 52 102 52', c),
});
const wavy: HairStyle = (c) => ({
  behind: path(
    'M64 84Q56 42 100 42Q144 42 136 84Q146 98 138 112Q150 126 138 142Q126 152 116 140H84Q74 152 62 142Q50 126 62 112Q54 98 64 84Z',
    c,
  ),
  over:
    path('M67 96Q58 48 98 45Q142 44 133 96Q131 80 121 66Q106 78 86 76Q72 80 67 96Z', c) +
    shine('M84 57Q102 47 120 57', c),
});
/**
 * The braid belongs to the front layer, so it hangs over the clothes. Its six links lie 10 units
 * apart, from y = 112 to 162, and narrow from a radius of 7 to 4.5.
 */
const braid: HairStyle = (c) => ({
  behind: path('M66 92Q60 44 100 44Q140 44 134 92L130 110H70Z', c),
  over:
    path('M67 98Q60 48 100 46Q140 48 133 98Q130 76 108 60Q84 66 67 98Z', c) +
    times(
      6,
      (i) =>
        oval(135 - i * 0.6, 112 + i * 10, 7 - i * 0.5, 6.5, c) +
        shine(`M${130 - i * 0.6} ${113 + i * 10}q5 -4 9 0`, c),
    ),
});
/**
 * Ignores the hair colour, as the cloth covers all the hair. The front layer contains a second
 * outline around the face, and the even-odd rule turns it into a hole; without that rule the scarf
 * could hide the face.
 */
const scarf: HairStyle = (_, luck) => {
  const c = luck.pick(['#7c4a55', '#39586a', '#c9a06a', '#51654f', '#e4d6c3', '#9c5138']);
  return {
    behind: path(
      'M58 96Q54 40 100 39Q146 40 142 96Q144 126 154 158Q128 176 100 176Q72 176 46 158Q56 126 58 96Z',
      darker(c, 0.2),
    ),
    over:
      `<path fill-rule="evenodd" d="M58 96Q54 39 100 39Q146 39 142 96Q142 128 128 142Q148 150 152 164Q100 184 48 164Q52 150 72 142Q58 128 58 96ZM71 92Q70 118 84 129Q100 139 116 129Q130 118 129 92Q128 62 100 60Q72 62 71 92Z" fill="${c}"/>` +
      line('M74 143Q100 158 130 141M62 156Q96 172 138 150', darker(c, 0.3), 1.4, 'opacity=".6"') +
      shine('M70 62Q82 46 100 45', c),
  };
};
/**
 * `c` colours the hair that shows below the cap, which has a colour of its own. The peak comes
 * after the crown because it overlaps its lower edge.
 */
const flatCap: HairStyle = (c, luck) => {
  const cap = luck.pick(['#5b5348', '#3d4a55', '#7a5a3c', '#2f3633']);
  return {
    over:
      path('M68 96Q65 78 70 68H130Q135 78 132 96Q130 84 127 78H73Q70 84 68 96Z', c) +
      path('M62 70Q58 42 98 40Q142 38 140 68Q100 58 62 70Z', cap) +
      path('M60 72Q84 56 122 64Q100 70 66 78Q58 78 60 72Z', darker(cap, 0.25)) +
      shine('M78 50Q96 43 116 47', cap),
  };
};

/** Hairstyles of women (pictures with even numbers), then of men (odd numbers). */
const STYLES = [
  [long, bob, curls, bun, wavy, cropped, braid, scarf, afro, wavy, bob],
  [sideParted, cropped, receding, quiff, curls, sideParted, flatCap, shaved, quiff, afro, cropped],
] as const;

/**
 * Reaches beyond the view of `person`, which ends at x = 15 and 185 and at y = 188, so the bottom
 * edge stays out of sight.
 */
const SHOULDERS = 'M14 202Q16 164 52 154Q78 148 84 142H116Q122 148 148 154Q184 164 186 202Z';

function clothes(colour: string, skin: string, luck: Luck) {
  const dark = darker(colour, 0.28);
  const body = path(SHOULDERS, colour) + path(SHOULDERS, 'url(#across)');
  // Picked for every outfit, though just the last one has an apron.
  const apron = luck.pick(['#6b4a32', '#2e3a44', '#8a6a42', '#3f4f42']);
  // Picks one of four functions and calls it at once, so the other outfits are never built.
  return luck.pick([
    () =>
      body +
      path('M82 145Q100 166 118 145L116 140H84Z', skin) +
      line('M80 146Q100 170 120 146', dark, 2.5),
    () =>
      body +
      path('M86 142L100 164L114 142Z', skin) +
      path(
        'M83 140L76 152L92 168L100 162ZM117 140L124 152L108 168L100 162Z',
        lighter(colour, 0.25),
      ) +
      line('M100 163V202', dark, 1) +
      disc(100, 176, 1.5, dark) +
      disc(100, 190, 1.5, dark),
    () =>
      body +
      path('M82 138Q100 146 118 138L120 153Q100 162 80 153Z', lighter(colour, 0.1)) +
      line('M80 153Q100 162 120 153', dark, 1.2),
    () =>
      body +
      path('M82 145Q100 162 118 145L116 140H84Z', skin) +
      path(
        'M70 150L77 149L80 176H120L123 149L130 150L128 178Q140 186 142 202H58Q60 186 72 178Z',
        apron,
      ) +
      line('M80 178H120', lighter(apron, 0.4), 0.9, 'stroke-dasharray="3 2"') +
      disc(76, 172, 2, '#c9a25c') +
      disc(124, 172, 2, '#c9a25c'),
  ])();
}

function face(skin: string, hair: string, old: boolean, bearded: boolean, luck: Luck) {
  const dark = mix(skin, '#2a0f08', 0.5);
  // Half widths of the jaw and the face. The face is thus 61 to 65 units wide, close enough to the
  // 62 that the hairstyles are drawn for.
  const [jaw, wide] = [luck.between(27, 31), luck.between(30.5, 32.5)];
  // Starts at the left temple and goes clockwise over the crown. The chin's control point is at y
  // = 139, but the curve gets down to 130.5.
  const head = `M${100 - wide} 88Q${100 - wide} 53 100 53Q${100 + wide} 53 ${100 + wide} 88Q${100 + wide} 108 ${100 + jaw * 0.72} 122Q100 139 ${100 - jaw * 0.72} 122Q${100 - wide} 108 ${100 - wide} 88Z`;
  const brow = mix(hair, dark, 0.25);
  const arch = luck.between(1.5, 3.5);
  const smile = luck.between(3.5, 7);
  // The open mouth doubles `smile` for its control point, so the lower lip drops by the full
  // amount: 5 puts it at y = 116. The closed one doesn't, and with 5 its line sinks from 112 to
  // 114.5.
  const mouth = luck.happens(0.4)
    ? path(`M90 111Q100 ${111 + smile * 2} 110 111Q100 113.5 90 111Z`, '#fffaf3') +
      line(`M90 111Q100 ${111 + smile * 2} 110 111`, dark, 1)
    : line(`M91 112Q100 ${112 + smile} 109 112`, dark, 1.9);
  // The pick is made for everyone, but the chosen function runs just for bearded faces.
  const beard = luck.pick([
    () =>
      path(
        `M${100 - wide} 94Q${101 - wide} 104 ${100 - jaw * 0.8} 122Q88 141 100 141Q112 141 ${100 + jaw * 0.8} 122Q${99 + wide} 104 ${100 + wide} 94Q126 106 113 105Q100 101 87 105Q74 106 ${100 - wide} 94Z`,
        hair,
      ),
    () => path('M85 109Q92 101 100 104Q108 101 115 109Q108 109 100 107.5Q92 109 85 109Z', hair),
    () => path('M86 118Q86 104 100 104Q114 104 114 118Q113 138 100 138Q87 138 86 118Z', hair),
  ]);
  const frames = luck.pick(['#2b2320', '#7a4e30', '#b08d4f']);
  // The ears come before the head, which covers their inner halves. The beard comes before the
  // mouth, which would otherwise vanish under it, and the glasses go over everything else. Age
  // greys the brows, adds wrinkles and raises the value given to `luck.happens` for glasses from
  // 0.25 to 0.6.
  return (
    oval(100 - wide, 95, 5, 8, mix(skin, dark, 0.15)) +
    oval(100 + wide, 95, 5, 8, mix(skin, dark, 0.25)) +
    path(head, skin) +
    path(head, 'url(#across)', 'opacity=".6"') +
    disc(82, 104, 7, '#d8604a', 'opacity=".16"') +
    disc(118, 104, 7, '#d8604a', 'opacity=".16"') +
    (bearded ? beard() : '') +
    oval(87, 92, 2.7, 3.2, '#2a1a14') +
    oval(113, 92, 2.7, 3.2, '#2a1a14') +
    disc(88, 90.8, 0.9, '#fff') +
    disc(114, 90.8, 0.9, '#fff') +
    line(
      `M80.5 84.5Q86 ${84 - arch} 93 84M107 84Q114 ${84 - arch} 119.5 84.5`,
      old ? mix(brow, '#8e8b87', 0.5) : brow,
      2.3,
    ) +
    line('M100 92Q97.5 100 98 102Q100 104 103 102.5', dark, 1.4, 'opacity=".65"') +
    mouth +
    (old
      ? line(
          'M78 97Q80 99 83 99M122 97Q120 99 117 99M86 106Q84 109 84.5 112M114 106Q116 109 115.5 112M90 72Q100 70 110 72',
          dark,
          0.9,
          'opacity=".45"',
        )
      : '') +
    (luck.happens(old ? 0.6 : 0.25)
      ? `<g fill="#fff" fill-opacity=".14" stroke="${frames}" stroke-width="1.8"><rect x="77" y="84" width="19" height="16" rx="${luck.pick([4, 8])}"/><rect x="104" y="84" width="19" height="16" rx="${luck.pick([4, 8])}"/></g>` +
        line('M96 90Q100 87.5 104 90M77 89L69 87M123 89L131 87', frames, 1.6)
      : '')
  );
}

/** A portrait. The same number always shows the same person. */
export function person(number: number, luck: Luck): string {
  // The number has to be a whole one from 0 up, as negative odd numbers leave a remainder of -1.
  // For one number to keep its person, the caller must also pass a `luck` that repeats its draws.
  const man = number % 2 === 1;
  const styles = STYLES[man ? 1 : 0];
  const [skin, ground, old] = [luck.pick(SKINS), luck.pick(GROUNDS), luck.happens(0.3)];
  // Leaves out fair and red hair for dark skin, on which it is rare.
  const hair = luck.pick(old ? GREY : SKINS.indexOf(skin) % 7 > 3 ? HAIR.slice(0, 2) : HAIR);
  // The shift drops the bit that already decided the sex, so 6 and 7 both lead to index 3: a bun
  // for the woman, a quiff for the man. With 11 styles in each list, the sequence repeats after 22
  // numbers.
  const style = styles[(number >> 1) % styles.length]!(hair, luck);
  const neck = mix(skin, '#5a2a1a', 0.2);
  // The rear hair goes under the clothes and the front hair over the face. The darker shape on the
  // neck is the shadow of the chin, so it must be drawn before the face.
  return svg(
    { left: 15, top: 18, width: 170, height: 170 },
    path('M0 0H200V200H0Z', ground) +
      disc(70, 60, 130, lighter(ground, 0.3), 'opacity=".5"') +
      (style.behind ?? '') +
      clothes(luck.pick(CLOTHES), skin, luck) +
      path('M86 116H114V143Q100 158 86 143Z', skin) +
      path('M86 120H114V130Q100 144 86 130Z', neck, 'opacity=".75"') +
      face(skin, hair, old, man && luck.happens(0.55), luck) +
      style.over,
    '',
    400,
  );
}
