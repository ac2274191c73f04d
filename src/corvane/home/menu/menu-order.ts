import { entryByKey, MENU_CATALOG } from './catalog';

const CATALOG_ORDER = MENU_CATALOG.map(({ key }) => key);

/**
 * A menu order names every tile once, with "home" first. Unknown keys drop out, and tiles that the
 * given list doesn't know yet follow in catalogue order.
 */
export function normalize(keys: readonly unknown[]): string[] {
  const known = keys.filter((key) => typeof key === 'string' && entryByKey(key)) as string[];
  return [...new Set(['home', ...known, ...CATALOG_ORDER])];
}

export const DEFAULT_ORDER = normalize([
  'home',
  'opportunities',
  'estimates',
  'orders',
  'messages',
  'contacts',
]);

/** Parses the menu order stored on the device. Undefined if it is missing or invalid. */
export function parseOrder(stored: string | null): string[] | undefined {
  try {
    const keys: unknown = JSON.parse(stored ?? '');
    return Array.isArray(keys) ? normalize(keys) : undefined;
  } catch {
    return undefined;
  }
}

/** The order after a tile was dropped on the tile at `target`; unchanged where nothing may move. */
export function swapWith(order: string[], key: string, target: number): string[] {
  const from = order.indexOf(key);
  const replaced = order[target];
  if (from < 0 || target === from || target === 0 || replaced === undefined) return order;
  return order.map((held, i) => (i === target ? key : i === from ? replaced : held));
}
