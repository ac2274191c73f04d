/** The page as it was given to the web view, or what it made of itself. */
export const isPageItself = (address: string): boolean => /^(about:blank(#|$)|blob:)/.test(address);

/** A frame with a web address is not the app's own page, even if it stands in it. */
export const isForeign = (address: string): boolean => /^https?:/i.test(address);

type Greeting = Pick<MessageEvent, 'source' | 'data' | 'ports'>;

/**
 * The first words of a page in a frame: they bring the line on which both sides talk from then on.
 * Any window may call, and another page may have taken the frame: the key tells them apart.
 */
export function lineOf(event: Greeting, frame: Window | null | undefined, key: string) {
  const known = !!frame && event.source === frame && event.data?.page === key;
  return known ? event.ports[0] : undefined;
}
