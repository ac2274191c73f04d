import type { QueryKey } from '@tanstack/react-query';

import { mayBeDone } from '@/core/api/errors';
import { queryClient } from '@/core/query/query-client';

type Line = { id: number };

/** What members write to each other in one place, line by line, such as the comments of a post. */
export type Lines<Words, Row extends Line, Page> = {
  /** Where the cache keeps the newest of them. */
  key: QueryKey;
  read: () => Promise<Page>;
  linesOf: (page: Page) => Row[];
  withLine: (page: Page, line: Row) => Page;
  send: (words: Words) => Promise<Row | undefined>;
  /** Whether a line is one's own, and says this. */
  isIt: (line: Row, words: Words) => boolean;
};

/** By what was sent: the newest line that was known then, where nobody knows what became of it. */
const lost = new Map<string, number>();
/** Lines that came of something else. The same words can be meant twice. */
const taken = new Set<string>();

const nameOf = (key: QueryKey, { id }: Line) => `${key.join()} ${id}`;

/** What became of words that nobody confirmed, among the lines that are there by now. */
export function findSent<Words, Row extends Line>(
  { key, isIt }: Pick<Lines<Words, Row, never>, 'key' | 'isIt'>,
  id: string,
  words: Words,
  lines: Row[] = [],
): Row | undefined {
  const after = lost.get(id) ?? Infinity;
  return lines.find(
    (line) => line.id > after && !taken.has(nameOf(key, line)) && isIt(line, words),
  );
}

/**
 * Sends words, and shows them among the others. When the server doesn't confirm them, the lines tell
 * whether they are there all the same, at once and before they are sent again. `id` stays the same then.
 */
export async function sendOnce<Words, Row extends Line, Page>(
  lines: Lines<Words, Row, Page>,
  id: string,
  words: Words,
): Promise<Row | undefined> {
  const { key, read, linesOf, withLine, send } = lines;
  const look = async () => findSent(lines, id, words, linesOf(await read()));
  const show = async (line: Row) => {
    lost.delete(id);
    taken.add(nameOf(key, line));
    // A read that is on its way may have begun too early.
    await queryClient.cancelQueries({ queryKey: key });
    queryClient.setQueryData<Page>(key, (page) =>
      page && linesOf(page).every((one) => one.id !== line.id) ? withLine(page, line) : page,
    );
    return line;
  };

  const arrived = lost.has(id) && (await look());
  if (arrived) return show(arrived);
  const known = queryClient.getQueryData<Page>(key);
  const newest = known ? Math.max(0, ...linesOf(known).map((line) => line.id)) : Infinity;
  try {
    const line = await send(words);
    return line?.id ? await show(line) : undefined;
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    lost.set(id, lost.get(id) ?? newest);
    const line = await look().catch(() => undefined);
    if (!line) throw failure;
    return show(line);
  }
}
