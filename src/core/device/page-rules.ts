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

/**
 * Runs inside a page and tells of each link that a person taps. No link leads away by itself, nor by a
 * click that a script made. It is text here, because the app's own code is compiled for the app.
 */
const tellLinks = `function (tell) {
  addEventListener('click', (event) => {
    const link = event.target instanceof Element && event.target.closest('a[href], area[href]');
    if (!link || event.defaultPrevented || link.getAttribute('href').startsWith('#')) return;
    event.preventDefault();
    if (event.isTrusted) tell(link.href);
  });
}`;

/** Puts a script in front of all that a page holds. It may call `tellLinks`. */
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

/** A value as a page's script has it: whatever texts it holds, none ends the script. */
export const asScript = (value: unknown): string =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (character) => ESCAPED[character]!);
