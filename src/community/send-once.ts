import type { QueryKey } from '@tanstack/react-query';

import { mayBeDone } from '@/core/api/errors';
import type { PickedFile } from '@/core/device/files';
import { queryClient } from '@/core/query/query-client';

export type Words = { text: string; photo?: PickedFile };

type Line = { id: number };

/** What members write to each other in one place, line by line, such as the comments of a post. */
export type Lines<Row extends Line, Page> = {
  /** What people know one's own by, such as "Tu comentario". */
  title: string;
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

/** What became of words that nobody confirmed, among the lines that are there by now. */
export const findSent = <Row extends Line>(
  { key, isIt }: Pick<Lines<Row, never>, 'key' | 'isIt'>,
  sending: string,
  words: Words,
  lines: Row[] = [],
): Row | undefined =>
  lines.find(
    (line) =>
      line.id > (lost.get(sending) ?? Infinity) &&
      !taken.has(`${key} ${line.id}`) &&
      isIt(line, words),
  );

/**
 * Sends words, and shows them among the others. When the server doesn't confirm them, the lines tell
 * whether they are there all the same, at once and before they are sent again under the same name.
 */
export async function sendOnce<Row extends Line, Page>(
  lines: Lines<Row, Page>,
  sending: string,
  words: Words,
): Promise<Row | undefined> {
  const { key, read, linesOf, withLine, send } = lines;
  const look = async () => findSent(lines, sending, words, linesOf(await read()));

  const deliver = async () => {
    const arrived = lost.has(sending) && (await look());
    if (arrived) return arrived;
    const known = queryClient.getQueryData<Page>(key);
    const newest = known ? Math.max(0, ...linesOf(known).map(({ id }) => id)) : Infinity;
    return send(words).catch(async (failure) => {
      if (!mayBeDone(failure)) throw failure;
      lost.set(sending, lost.get(sending) ?? newest);
      const line = await look().catch(() => undefined);
      if (!line) throw failure;
      return line;
    });
  };

  const line = await deliver();
  if (!line?.id) return undefined;
  lost.delete(sending);
  taken.add(`${key} ${line.id}`);
  // A read that is on its way may have begun too early.
  await queryClient.cancelQueries({ queryKey: key });
  queryClient.setQueryData<Page>(key, (page) =>
    page && linesOf(page).every(({ id }) => id !== line.id) ? withLine(page, line) : page,
  );
  return line;
}
