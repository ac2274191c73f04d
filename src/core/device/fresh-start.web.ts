/**
 * Passes a mark through `sessionStorage`, which survives the reload, and removes it once read, so
 * that a later reload by the user doesn't count as a fresh start.
 */
const MARK = 'fresh-start';

export const isFreshStart = sessionStorage.getItem(MARK) !== null;
sessionStorage.removeItem(MARK);

/** Reloads the page. Never resolves. */
export function startAnew(): Promise<void> {
  sessionStorage.setItem(MARK, 'yes');
  window.location.replace('/');
  return new Promise(() => {});
}
