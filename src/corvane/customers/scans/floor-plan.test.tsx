/*
 * Checks the geometry of a floor plan as plain numbers, then renders the component with and
 * without walls. Bars, boxes and labels are computed from a `planLayout` result, just as the
 * component does it.
 */
import { render, screen } from '@testing-library/react-native';

import { barOf, boxOf, planLayout, wallLabel } from './floor-plan';
import { FloorPlan2D } from './floor-plan-2d';
import type { PlanSegment } from './scan';

const room = (max_x: number, max_z: number) => ({ min_x: 0, min_z: 0, max_x, max_z });
const wall = (length: number): PlanSegment => ({ x1: 1, z1: 1, x2: 1 + length, z2: 1 });

// The width decides in the first row, as 328 / 6 = 54.7 is less than 228 / 4 = 57. In the second
// the height does: 228 / 12 = 19.
test.each([
  ['as wide as its frame', room(6, 4), 360, 54.7, 250.7],
  ['as tall as it may be', room(3, 12), 360, 19, 260],
  ['not drawn yet', room(6, 4), 0, 0, 260],
])('a room is %s', (_, bounds, frame, scale, height) => {
  const layout = planLayout(bounds, frame);
  expect(layout.scale).toBeCloseTo(scale, 1);
  expect(layout.height).toBeCloseTo(height, 1);
});

test('walls and furniture lie where they were scanned', () => {
  // The 32 covers both margins, which leaves 300 for 6 m: exactly 50 pixels per metre.
  const layout = planLayout(room(6, 4), 32 + 300);
  // The wall's middle is at (116, 116). The bar is centred there unrotated, hence 116 - 100 = 16
  // from the left, and then turned.
  expect(barOf({ x1: 2, z1: 0, x2: 2, z2: 4 }, layout, 4)).toEqual({
    left: 16,
    top: 114,
    width: 200,
    height: 4,
    transform: [{ rotate: '90deg' }],
  });
  // 0.01 m would be half a pixel wide, so the minimum of 2 applies.
  expect(boxOf({ cx: 3, cz: 2, w: 0.01, d: 1, angle: 30 }, layout)).toEqual({
    left: 165,
    top: 91,
    width: 2,
    height: 50,
    transform: [{ rotate: '30deg' }],
  });
  expect(wallLabel(wall(0.4), layout)).toBeNull();
  expect(wallLabel(wall(0.5), layout)?.text).toBe('1.6′');
});

test('a plan without walls is none', () => {
  const plan = { bounds: room(6, 4), walls: [wall(3)], windows: null };
  const { rerender } = render(<FloorPlan2D plan={plan} />);
  expect(screen.getByText('1 walls · 0 doors · 0 windows')).toBeOnTheScreen();
  expect(screen.getByText('W 19.7 ft (6.0 m) · L 13.1 ft (4.0 m)')).toBeOnTheScreen();
  rerender(<FloorPlan2D plan={{ ...plan, walls: [] }} />);
  expect(screen.toJSON()).toBeNull();
});
