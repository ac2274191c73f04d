/**
 * Builds pictures as strings of SVG markup. Small functions return one element each, callers join
 * them with a plus sign so that later ones lie on top, and `svg` wraps the result together with
 * the gradients that fills such as `url(#roll)` refer to. No state is kept between calls. Colours
 * to be blended must be written as `#rrggbb`, since `mix` reads two digits per channel. A share of
 * 0 gives `from` and 1 gives `to`; black and white at 0.5 give 127.5, rounded to 128, hence
 * `#808080`.
 */
export function mix(from: string, to: string, share: number): string {
  const parts = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  const [a, b] = [parts(from), parts(to)];
  const mixed = a.map((value, i) => Math.round(value + (b[i]! - value) * share));
  // Without the padding a channel below 16 would come out as a single digit and shorten the
  // colour.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
export const lighter = (colour: string, share: number) => mix(colour, '#fffaf0', share);
export const darker = (colour: string, share: number) => mix(colour, '#140d0a', share);

/**
 * The outline of an upholstered part as an SVG path, in centimetres above the floor. `round` is the
 * radius of the corners (one value, or top and bottom), `bulge` how far the sides curve outwards.
 */
export function part(
  left: number,
  right: number,
  bottom: number,
  top: number,
  round: number | [top: number, bottom: number] = 0,
  bulge = 0,
): string {
  // A corner may use at most half of the shorter side, or neighbouring corners would overlap. A
  // part 28 wide and 18 high allows a radius of 9.
  const most = Math.min((right - left) / 2, (top - bottom) / 2);
  const [t, b] = (typeof round === 'number' ? [round, round] : round).map((r) => Math.min(r, most));
  // The y axis of SVG points down, so heights above the floor are negated here and below.
  const [x, y] = [(left + right) / 2, -(top + bottom) / 2];
  // The middle of a quadratic curve moves half as far as its control point, which is why `bulge`
  // is doubled: 0.8 puts the control point 1.6 outside the edge and the curve 0.8.
  return (
    `M${left + t!} ${-top}Q${x} ${-top - 2 * bulge} ${right - t!} ${-top}` +
    `Q${right} ${-top} ${right} ${-top + t!}Q${right + 2 * bulge} ${y} ${right} ${-bottom - b!}` +
    `Q${right} ${-bottom} ${right - b!} ${-bottom}Q${x} ${-bottom + 2 * bulge} ${left + b!} ${-bottom}` +
    `Q${left} ${-bottom} ${left} ${-bottom - b!}Q${left - 2 * bulge} ${y} ${left} ${-top + t!}` +
    `Q${left} ${-top} ${left + t!} ${-top}Z`
  );
}

export const path = (d: string, fill: string, more = '') =>
  `<path d="${d}" fill="${fill}" ${more}/>`;
export const line = (d: string, colour: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ${more}/>`;
/**
 * Has no round caps, unlike `line`, because they would lengthen the dashes and narrow the gaps.
 */
export const dashed = (d: string, colour: string, width: number, dashes: string, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-dasharray="${dashes}" ${more}/>`;
export const disc = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
/**
 * Here `more` takes further transform functions, not attributes. They act after the shift, so a
 * rotation turns the drawing about its own origin.
 */
export const moved = (x: number, y: number, drawing: string, more = '') =>
  `<g transform="translate(${x} ${y}) ${more}">${drawing}</g>`;
export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

const stops = (...list: [at: number, colour: string, opacity: number][]) =>
  list.map(([at, c, o]) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${o}"/>`).join('');

/** SVG gradients for light and shadow, drawn over plain colours. The light comes from the left. */
const SHADING = `
<linearGradient id="fall" x2="0" y2="1">${stops([0, '#fff', 0.26], [0.3, '#fff', 0.04], [0.55, '#000', 0.03], [1, '#000', 0.32])}</linearGradient>
<linearGradient id="rise" x2="0" y2="1">${stops([0, '#fff', 0.16], [0.4, '#000', 0], [1, '#000', 0.45])}</linearGradient>
<linearGradient id="roll">${stops([0, '#000', 0.2], [0.28, '#fff', 0.26], [0.6, '#000', 0.06], [1, '#000', 0.42])}</linearGradient>
<linearGradient id="lying" x2="0" y2="1">${stops([0, '#000', 0.06], [0.25, '#fff', 0.3], [0.6, '#000', 0.06], [1, '#000', 0.42])}</linearGradient>
<linearGradient id="across">${stops([0, '#fff', 0.14], [0.5, '#000', 0], [1, '#000', 0.26])}</linearGradient>
<radialGradient id="puff" cx=".38" cy=".28" r=".85">${stops([0, '#fff', 0.3], [0.45, '#fff', 0], [1, '#000', 0.4])}</radialGradient>
<radialGradient id="sheen">${stops([0, '#fff', 0.3], [0.5, '#fff', 0.1], [1, '#fff', 0])}</radialGradient>
<radialGradient id="shadow">${stops([0, '#000', 0.55], [0.55, '#000', 0.3], [1, '#000', 0])}</radialGradient>
<radialGradient id="glow">${stops([0, '#ffe9b8', 0.75], [0.4, '#ffe2a3', 0.25], [1, '#ffe2a3', 0])}</radialGradient>
<radialGradient id="corner" cx=".42" cy=".4" r=".8">${stops([0, '#fff', 0.08], [0.55, '#000', 0], [1, '#000', 0.34])}</radialGradient>`;

/** The soft shadow of something that stands on the floor. */
export const shadow = (x: number, width: number, depth = 7, y = 0) =>
  oval(x, y, width / 2, depth, 'url(#shadow)');

type View = { left: number; top: number; width: number; height: number };

/**
 * The image height follows from the view: 60 by 45 units at 800 pixels wide gives 600 pixels.
 */
export function svg(view: View, drawing: string, definitions = '', pixels = 1080): string {
  const { left, top, width, height } = view;
  const size = `width="${pixels}" height="${Math.round((pixels * height) / width)}"`;
  // The replacement runs over the finished markup and cuts numbers to two decimals without
  // rounding, so 0.818 becomes 0.81.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="${left} ${top} ${width} ${height}">` +
    `<defs>${SHADING}${definitions}</defs>${drawing}</svg>`
  ).replace(/(\.\d\d)\d+/g, '$1');
}
