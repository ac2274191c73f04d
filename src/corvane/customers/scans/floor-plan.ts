import type { PlanObject, PlanSegment, ScanFloorPlan } from './scan';
import { FEET_PER_METRE, inFeet } from './scan-texts';

const MARGIN = 16;
const TALLEST = 228;
/** The minimum width and length of a plan, in metres. Avoids a division by 0 for a single point. */
const SMALLEST_M = 0.001;

/** Computes the scale and the coordinates of a floor plan in a frame of the given width. */
export function planLayout(bounds: NonNullable<ScanFloorPlan['bounds']>, frameWidth: number) {
  const width = Math.max(bounds.max_x - bounds.min_x, SMALLEST_M);
  const length = Math.max(bounds.max_z - bounds.min_z, SMALLEST_M);
  const room = Math.max(frameWidth - 2 * MARGIN, 1);
  /** Pixels per metre. 0 until the frame is measured. */
  const scale = frameWidth > 0 ? Math.min(room / width, TALLEST / length) : 0;
  return {
    width,
    length,
    scale,
    height: (scale > 0 ? length * scale : TALLEST) + 2 * MARGIN,
    place: (x: number, z: number) => ({
      left: MARGIN + (x - bounds.min_x) * scale,
      top: MARGIN + (z - bounds.min_z) * scale,
    }),
  };
}
export type PlanLayout = ReturnType<typeof planLayout>;

/** The position, length and rotation of the bar that represents a wall, a door or a window. */
export function barOf({ x1, z1, x2, z2 }: PlanSegment, { place }: PlanLayout, thickness: number) {
  const from = place(x1, z1);
  const to = place(x2, z2);
  const across = to.left - from.left;
  const down = to.top - from.top;
  const width = Math.hypot(across, down);
  const degrees = (Math.atan2(down, across) * 180) / Math.PI;
  return {
    left: (from.left + to.left - width) / 2,
    top: (from.top + to.top - thickness) / 2,
    width,
    height: thickness,
    transform: [{ rotate: `${degrees}deg` }],
  };
}

export function boxOf({ cx, cz, w, d, angle }: PlanObject, { place, scale }: PlanLayout) {
  const { left, top } = place(cx, cz);
  const width = Math.max(w * scale, 2);
  const height = Math.max(d * scale, 2);
  return {
    left: left - width / 2,
    top: top - height / 2,
    width,
    height,
    transform: [{ rotate: `${angle ?? 0}deg` }],
  };
}

const SHORTEST_LABELLED_FT = 1.5;

/** The text and position of a wall's length label. Null if the wall is too short for one. */
export function wallLabel({ x1, z1, x2, z2 }: PlanSegment, { place }: PlanLayout) {
  const metres = Math.hypot(x2 - x1, z2 - z1);
  if (metres * FEET_PER_METRE < SHORTEST_LABELLED_FT) return null;
  const { left, top } = place((x1 + x2) / 2, (z1 + z2) / 2);
  return { text: `${inFeet(metres)}′`, left: left - 22, top: top - 8 };
}
