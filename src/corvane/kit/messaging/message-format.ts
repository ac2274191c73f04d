/**
 * A part of a line with one format, such as bold. Formats don't nest: Markdown inside a run stays
 * plain text.
 */
export type InlineRun = { key: string; text: string } & (
  { kind: 'plain' | 'bold' | 'code' } | { kind: 'link'; target: string }
);

export type TextBlock =
  | { kind: 'code'; text: string }
  | { kind: 'heading'; level: 1 | 2 | 3 | 4; line: InlineRun[] }
  | { kind: 'bullets' | 'numbers' | 'quote' | 'paragraph'; lines: InlineRun[][] }
  | { kind: 'rule' };

const HEADING = /^(#{1,4})\s+(.+)$/;
const BULLET = /^\s*[-*]\s+/;
const NUMBER = /^\s*\d+\.\s+/;
const QUOTE = /^>\s?/;
const RULE = /^[-*_]{3,}\s*$/;
const isBlank = (line: string) => line.trim() === '';
const isFence = (line: string) => line.trim().startsWith('```');

const isPlain = (line: string) =>
  !isBlank(line) &&
  !isFence(line) &&
  ![HEADING, BULLET, NUMBER, QUOTE, RULE].some((mark) => mark.test(line));

/** Parses the few Markdown elements that chat messages use. */
export function textBlocks(text: string): TextBlock[] {
  const lines = text.split('\n');
  const blocks: TextBlock[] = [];
  let at = 0;

  /** Returns the next lines for which `holds` is true, and moves `at` behind them. */
  const take = (holds: (line: string) => boolean): string[] => {
    const start = at;
    while (at < lines.length && holds(lines[at]!)) at++;
    return lines.slice(start, at);
  };
  const takeMarked = (mark: RegExp) =>
    take((line) => mark.test(line)).map((line, i) => formatInline(line.replace(mark, ''), `${i}`));

  while (at < lines.length) {
    const line = lines[at]!;
    const heading = HEADING.exec(line);
    if (isBlank(line)) {
      at++;
    } else if (isFence(line)) {
      at++;
      blocks.push({ kind: 'code', text: take((inside) => !isFence(inside)).join('\n') });
      at++;
    } else if (heading) {
      at++;
      const level = heading[1]!.length as 1 | 2 | 3 | 4;
      blocks.push({ kind: 'heading', level, line: formatInline(heading[2]!, '0') });
    } else if (BULLET.test(line)) {
      blocks.push({ kind: 'bullets', lines: takeMarked(BULLET) });
    } else if (NUMBER.test(line)) {
      blocks.push({ kind: 'numbers', lines: takeMarked(NUMBER) });
    } else if (QUOTE.test(line)) {
      blocks.push({ kind: 'quote', lines: takeMarked(QUOTE) });
    } else if (RULE.test(line)) {
      at++;
      blocks.push({ kind: 'rule' });
    } else {
      const plain = take(isPlain);
      blocks.push({ kind: 'paragraph', lines: plain.map((text, i) => formatInline(text, `${i}`)) });
    }
  }
  return blocks;
}

const MARKED = /\*\*(.+?)\*\*|`([^`]+)`|\[([^\]]+)\]\(([^)]+)\)/g;

/**
 * Parses the bold text, code and links within a line. `keyPrefix` is the start of each run's React
 * key.
 */
export function formatInline(line: string, keyPrefix: string): InlineRun[] {
  const runs: InlineRun[] = [];
  const key = () => `${keyPrefix}-${runs.length}`;
  const addPlain = (text: string) => text && runs.push({ key: key(), kind: 'plain', text });
  let end = 0;
  for (const found of line.matchAll(MARKED)) {
    const [all, bold, code, label, target] = found;
    addPlain(line.slice(end, found.index));
    if (bold) runs.push({ key: key(), kind: 'bold', text: bold });
    else if (code) runs.push({ key: key(), kind: 'code', text: code });
    else runs.push({ key: key(), kind: 'link', text: label!, target: target! });
    end = found.index + all.length;
  }
  addPlain(line.slice(end));
  return runs;
}
