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

/** The newest line that was known when something was sent, as long as nobody knows what became of it. */
const before = new Map<string, number>();
/** Lines of which it is known what they came of. */
const taken = new Set<string>();

type Sending = { id: string; content: Words; result?: unknown };

/**
 * Which lines have come of what was sent, by its id, also before the server has confirmed it. A line comes
 * of one thing only: the same words can be meant twice.
 */
export function linesOfSent<Row extends Line>(
  { key, isIt }: Pick<Lines<Row, never>, 'key' | 'isIt'>,
  sent: Sending[],
  listed: Row[] = [],
): Map<string, Row> {
  const found = new Map<string, Row>();
  for (const { id, content, result } of sent) {
    const mayBeIt = (line: Row) =>
      line.id > (before.get(id) ?? Infinity) &&
      !taken.has(`${key} ${line.id}`) &&
      ![...found.values()].includes(line) &&
      isIt(line, content);
    const line = listed.find((one) => one.id === result) ?? listed.find(mayBeIt);
    if (line) found.set(id, line);
  }
  return found;
}

/** Nothing else has become this line. */
export function settle(key: QueryKey, id: string, line: Line): void {
  before.delete(id);
  taken.add(`${key} ${line.id}`);
}

/**
 * Sends words, and shows them among the others. When the server doesn't confirm them, the lines tell
 * whether they are there all the same, at once and before they are sent again under the same `id`.
 */
export async function sendOnce<Row extends Line, Page>(
  lines: Lines<Row, Page>,
  id: string,
  content: Words,
): Promise<Row | undefined> {
  const { key, read, linesOf, withLine, send } = lines;
  const look = async () => linesOfSent(lines, [{ id, content }], linesOf(await read())).get(id);

  const deliver = async () => {
    const arrived = before.has(id) && (await look());
    if (arrived) return arrived;
    const known = queryClient.getQueryData<Page>(key);
    const newest = known ? Math.max(0, ...linesOf(known).map((line) => line.id)) : Infinity;
    before.set(id, before.get(id) ?? newest);
    return send(content).catch(async (failure) => {
      const line = mayBeDone(failure) && (await look().catch(() => undefined));
      if (!line) throw failure;
      return line;
    });
  };

  const line = await deliver();
  if (!line?.id) return undefined;
  settle(key, id, line);
  // A read that is on its way may have begun too early.
  await queryClient.cancelQueries({ queryKey: key });
  queryClient.setQueryData<Page>(key, (page) =>
    page && linesOf(page).every((one) => one.id !== line.id) ? withLine(page, line) : page,
  );
  return line;
}
