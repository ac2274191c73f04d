import { textOf } from '@/core/api/answers';

type Text = string | null | undefined;

const ENTITIES: [entity: RegExp, character: string][] = [
  [/&amp;/g, '&'],
  [/&lt;/g, '<'],
  [/&gt;/g, '>'],
  [/&quot;/g, '"'],
  [/&#0?39;/g, "'"],
  [/&apos;/g, "'"],
  [/&nbsp;/g, ' '],
];

export const decodeHtmlEntities = (text: Text): string =>
  ENTITIES.reduce(
    (decoded, [entity, character]) => decoded.replace(entity, character),
    textOf(text),
  )
    // Leave numeric entities beyond the last Unicode code point unchanged.
    .replace(/&#(\d+);/g, (entity, code) =>
      Number(code) <= 0x10ffff ? String.fromCodePoint(Number(code)) : entity,
    );

export const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();

const SEPARATES = /^<(br *\/?|\/(p|div|li|tr|h[1-6]))>$/i;

/**
 * An HTML body as one line of text. Stops after at least `enough` characters. Runs in linear time:
 * mails are untrusted, and one made only of unclosed tags must not freeze the app.
 */
export function htmlToText(html: Text, enough = Infinity): string {
  const source = textOf(html);
  let text = '';
  let read = 0;
  let length = 0;
  const take = (end: number) => {
    const part = source.slice(read, end);
    text += part;
    length += part.trim().length;
    read = end;
  };

  let end = -1;
  while (read < source.length && length < enough) {
    const start = source.indexOf('<', read);
    if (end < start) end = source.indexOf('>', start);
    if (start < 0 || end < 0) {
      take(source.length);
      break;
    }
    // A "<" without a tag name after it is text, as in "5 < 6".
    if (!/[a-z/!?]/i.test(source[start + 1]!)) {
      take(start + 1);
      continue;
    }
    take(start);
    const hidden = /^<(style|script)/i.exec(source.slice(start, start + 7))?.[1];
    read = hidden ? endOf(hidden, source, end) : end + 1;
    if (SEPARATES.test(source.slice(start, Math.min(end + 1, start + 20)))) text += ' ';
  }
  return oneLine(decodeHtmlEntities(text));
}

/** The index after a style or script element. If it is never closed, the end of the source. */
function endOf(element: string, source: string, from: number): number {
  const closing = new RegExp(`</${element}[^<>]*>`, 'gi');
  closing.lastIndex = from;
  return closing.exec(source) ? closing.lastIndex : source.length;
}
