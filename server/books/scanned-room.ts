/*
 * Describes one fixed L-shaped dining room in three forms: a floor plan, a 3D model and a set of
 * measurements. The walls come from `CORNERS` and the furniture from `roomPlan`, and both the
 * model and the counts are derived from these. The bounds, area and dimensions are written out as
 * numbers, so they must be changed along with the corners.
 */
import type { PlanObject, PlanSegment, ScanFloorPlan } from '@/corvane/customers/scans/scan';

import { modelFile, type Part } from '../design-tool/furniture';

const HEIGHT = 2.7;

/** The corners of the sample dining room, in metres, in their order along the walls. */
const CORNERS = [
  [0, 0],
  [7.2, 0],
  [7.2, 3],
  [4.8, 3],
  [4.8, 4.8],
  [0, 4.8],
] as const;

/**
 * The remainder leads from the last corner back to the first, which closes the outline.
 */
const walls = CORNERS.map(([x1, z1], i): PlanSegment => {
  const [x2, z2] = CORNERS[(i + 1) % CORNERS.length]!;
  return { x1, z1, x2, z2 };
});

const booth = (cx: number): PlanObject[] => [
  { cx, cz: 0.4, w: 1.5, d: 0.6, angle: 0, category: 'sofa' },
  { cx, cz: 1.15, w: 1.2, d: 0.7, angle: 0, category: 'table' },
  { cx, cz: 1.85, w: 1.5, d: 0.5, angle: 0, category: 'sofa' },
];

export const roomPlan: ScanFloorPlan = {
  bounds: { min_x: 0, min_z: 0, max_x: 7.2, max_z: 4.8 },
  walls,
  doors: [{ x1: 1, z1: 4.8, x2: 2, z2: 4.8 }],
  windows: [
    { x1: 1.2, z1: 0, x2: 2.8, z2: 0 },
    { x1: 4.2, z1: 0, x2: 5.8, z2: 0 },
  ],
  objects: [
    ...[1, 3.2, 5.4].flatMap(booth),
    { cx: 3.3, cz: 3.7, w: 0.8, d: 0.8, angle: 45, category: 'table' },
    { cx: 4, cz: 4.3, w: 0.45, d: 0.45, angle: 20, category: 'chair' },
  ],
};

/**
 * The scanned dining room as a 3D model. Its walls are only 1 m high, so that the furniture is
 * visible.
 */
export function roomModel(): Uint8Array<ArrayBuffer> {
  const thick = 0.1;
  // The middle of the bounds, subtracted below so that the model is centred on its origin.
  const [middleX, middleZ] = [3.6, 2.4];
  // Walls run along an axis, so one side would be 0 without `thick`. The extra length also fills
  // the corners: 7.2 m becomes 7.3 m.
  const sides = walls.map(({ x1, z1, x2, z2 }): Part => ({
    at: [(x1 + x2) / 2 - middleX, 0.5, (z1 + z2) / 2 - middleZ],
    size: [Math.abs(x2 - x1) + thick, 1, Math.abs(z2 - z1) + thick],
    material: 'wood',
  }));
  const furniture = roomPlan.objects!.map(({ cx, cz, w, d }): Part => ({
    at: [cx - middleX, 0.36, cz - middleZ],
    size: [w, 0.72, d],
    material: 'cloth',
  }));
  return new Uint8Array(modelFile([...sides, ...furniture]));
}

export const roomFacts = {
  stats: {
    room_area_sqm: 7.2 * 3 + 4.8 * 1.8,
    walls_count: walls.length,
    windows_count: roomPlan.windows!.length,
    doors_count: roomPlan.doors!.length,
    objects_count: roomPlan.objects!.length,
  },
  dimensions: { width_m: 7.2, length_m: 4.8, height_m: HEIGHT },
};
