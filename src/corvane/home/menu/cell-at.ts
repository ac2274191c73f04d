export const COLUMNS = 4;

type Rect = { left: number; top: number; width: number; height: number };

/** Which of a grid's tiles lies under a point of the window, or null when none does. */
export function cellAt(x: number, y: number, grid: Rect, tiles: number): number | null {
  const across = x - grid.left;
  const down = y - grid.top;
  if (!tiles || across < 0 || across > grid.width || down < 0 || down > grid.height) return null;
  const rowHeight = grid.height / Math.ceil(tiles / COLUMNS);
  const column = Math.min(Math.floor(across / (grid.width / COLUMNS)), COLUMNS - 1);
  const cell = Math.floor(down / rowHeight) * COLUMNS + column;
  return cell < tiles ? cell : null;
}
