/*
 * Checks the width and position of a menu with room below its button, near the window's edges and
 * in windows too small for it.
 */
import { selectorPlace } from './selector-place';

const window = { width: 390, height: 844 };
const button = { x: 200, y: 100, width: 90, height: 44 };

// Four options count as 48 * 4 + 10 = 202 high. From y 700 the menu would end below 844, so its
// top is 700 - 202 - 4 = 494.
test.each([
  ['under the button, wider than it', button, window, { width: 160, top: 148, left: 200 }],
  ['above it near the bottom', { ...button, y: 700 }, window, { width: 160, top: 494, left: 200 }],
  ['inside the right edge', { ...button, x: 300 }, window, { width: 160, top: 148, left: 218 }],
  [
    'in a narrow window',
    { ...button, x: 4 },
    { ...window, width: 170 },
    { width: 146, top: 148, left: 12 },
  ],
  [
    'never above the window',
    { ...button, y: 60 },
    { ...window, height: 200 },
    { width: 160, top: 12, left: 200 },
  ],
])('%s', (_, control, size, place) => {
  expect(selectorPlace(control, size, 4)).toEqual(place);
});
