const MARK = 'fresh-start';

export const isFreshStart = sessionStorage.getItem(MARK) !== null;
sessionStorage.removeItem(MARK);

/** Resolves never: the page goes. */
export function startAnew(): Promise<void> {
  sessionStorage.setItem(MARK, 'yes');
  window.location.replace('/');
  return new Promise(() => {});
}
