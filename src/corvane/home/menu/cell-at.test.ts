/*
 * Checks which tile lies under a point: nine tiles make three rows, with cells of 100 by 100.
 */
import { cellAt } from './cell-at';

const grid = { left: 0, top: 100, width: 400, height: 300 };

test.each([
  ['the first tile', 50, 150, 0],
  ['the right edge', 400, 250, 7],
  ['the empty end of the last row', 350, 390, null],
  ['left of the grid', -5, 150, null],
  ['below the grid', 50, 401, null],
])('nine tiles, a drop on %s', (_, x, y, cell) => expect(cellAt(x, y, grid, 9)).toBe(cell));
