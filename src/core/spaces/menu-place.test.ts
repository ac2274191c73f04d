/*
 * Checks the menu's place for a button of 90 by 44.
 */
import { menuPlace } from './menu-place';

// In turn: the button's own x fits; x is cut to 400 - 360 - 16 = 24; top is cut to 844 - 360 =
// 484.
test.each([
  [{ x: 16, y: 40 }, 400, { left: 16, top: 92, width: 360, maxHeight: 728 }],
  [{ x: 300, y: 40 }, 400, { left: 24, top: 92, width: 360, maxHeight: 728 }],
  [{ x: 16, y: 700 }, 360, { left: 16, top: 484, width: 328, maxHeight: 336 }],
])('a menu under %j stays inside a window %i wide', (control, width, place) =>
  expect(menuPlace({ width: 90, height: 44, ...control }, { width, height: 844 })).toEqual(place),
);
