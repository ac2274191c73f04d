export const COLUMNS = 4;

type Rect = { left: number; top: number; width: number; height: number };

/** The index of the grid tile at a point of the window. Null if there is none. */
export function cellAt(x: number, y: number, grid: Rect, tiles: number): number | null {
  const across = x - grid.left;
  const down = y - grid.top;
  if (!tiles || across < 0 || across > grid.width || down < 0 || down > grid.height) return null;
  const rowHeight = grid.height / Math.ceil(tiles / COLUMNS);
  const column = Math.min(Math.floor(across / (grid.width / COLUMNS)), COLUMNS - 1);
  const cell = Math.floor(down / rowHeight) * COLUMNS + column;
  return cell < tiles ? cell : null;
}
