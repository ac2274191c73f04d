/** Whether a URL is the web view's own HTML, or a blob that this HTML created. */
export const isPageItself = (address: string): boolean => /^(about:blank(#|$)|blob:)/.test(address);

/** Whether a URL belongs to an external site, such as an iframe inside the app's own page. */
export const isForeign = (address: string): boolean => /^https?:/i.test(address);

type Greeting = Pick<MessageEvent, 'source' | 'data' | 'ports'>;

/**
 * Returns the message port from an iframe's handshake message. Checks sender and key, since any
 * window can post messages and another page may have loaded in the frame.
 */
export function lineOf(event: Greeting, frame: Window | null | undefined, key: string) {
  const known = !!frame && event.source === frame && event.data?.page === key;
  return known ? event.ports[0] : undefined;
}

/**
 * A script for the page: blocks navigation by links, and reports those that the user really tapped.
 * Kept as a string, because compiled app code wouldn't run inside a page.
 */
const tellLinks = `function (tell) {
  addEventListener('click', (event) => {
    const link = event.target instanceof Element && event.target.closest('a[href], area[href]');
    if (!link || event.defaultPrevented || link.getAttribute('href').startsWith('#')) return;
    event.preventDefault();
    if (event.isTrusted) tell(link.href);
  });
}`;

/** Inserts a script before the page's content. The script may call `tellLinks`. */
export const withScript = (html: string, script: string): string =>
  html.replace(
    /^\s*(<!doctype[^>]*>)?/i,
    (start) => `${start}<script>{ const tellLinks = ${tellLinks}; ${script} }</script>`,
  );

const ESCAPED: Record<string, string> = {
  '<': '\\u003c',
  '\u2028': '\\u2028',
  '\u2029': '\\u2029',
};

/** Serialises a value for an inline script, escaped so that no text in it can close the script. */
export const asScript = (value: unknown): string =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (character) => ESCAPED[character]!);
