import { entryByKey, MENU_CATALOG } from './catalog';

const CATALOG_ORDER = MENU_CATALOG.map(({ key }) => key);

/**
 * Makes a menu order complete: each tile occurs once, with "home" first. Unknown keys are dropped,
 * and missing tiles are appended in the order of the catalogue.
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

/**
 * The menu order after dropping tile `key` on the tile at index `target`: the two are swapped.
 * "home" can't be replaced.
 */
export function swapWith(order: string[], key: string, target: number): string[] {
  const from = order.indexOf(key);
  const replaced = order[target];
  if (from < 0 || target === from || target === 0 || replaced === undefined) return order;
  return order.map((held, i) => (i === target ? key : i === from ? replaced : held));
}
