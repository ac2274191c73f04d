import { covered, piping, type Cloth } from './cloth';
import type { Luck } from '../luck';
import { darker, disc, lighter, line, moved, part, path, times } from './drawing';

/** The fabrics and colours of a piece of furniture. */
export type Stuff = { main: Cloth; second: Cloth; wood: string; metal: string };
/**
 * A drawing of a piece of furniture, in centimetres. It is centred at x = 0 and stands on y = 0.
 * `hangs` is set if something hangs above it, which leaves no room for pictures on the wall.
 */
export type Piece = { width: number; height: number; drawing: string; hangs?: boolean };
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

/** Draws the four legs of a piece of furniture. The back ones are darker and closer together. */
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

export const nails = (from: [number, number], to: [number, number], count: number, metal: string) =>
  times(count, (i) => {
    const share = i / (count - 1);
    const [x, y] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
    return disc(x, y, 0.75, metal) + disc(x - 0.2, y - 0.25, 0.28, lighter(metal, 0.6));
  });

/** Draws the front of a sofa's rolled armrest, with decorative nails. */
export function rolledArm(
  x: number,
  bottom: number,
  top: number,
  r: number,
  c: Cloth,
  metal: string,
) {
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
