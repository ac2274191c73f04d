import type { QueryKey } from '@tanstack/react-query';

import { mayBeDone } from '@/core/api/errors';
import type { PickedFile } from '@/core/device/files';
import { queryClient } from '@/core/query/query-client';

export type Words = { text: string; photo?: PickedFile };

type Line = { id: number };

/**
 * A list that members write to, such as a post's comments or a conversation. A "line" is one
 * comment or message.
 */
export type Lines<Row extends Line, Page> = {
  /** Names the user's line in alerts, such as "Tu comentario". */
  title: string;
  /** The query key of the newest page. */
  key: QueryKey;
  read: () => Promise<Page>;
  linesOf: (page: Page) => Row[];
  withLine: (page: Page, line: Row) => Page;
  send: (words: Words) => Promise<Row | undefined>;
  /** Whether a comment or message is the user's own and has this content. */
  isIt: (line: Row, words: Words) => boolean;
};

/** The id of the newest line known when an unconfirmed send started, keyed by the send's id. */
const before = new Map<string, number>();
/**
 * The lines already matched to a send. Each entry consists of the list's query key and a line's id.
 */
const taken = new Set<string>();

type Sending = { id: string; content: Words; result?: unknown };

/**
 * Matches sends to listed lines, even before the server has confirmed them. Returns the lines,
 * keyed by send id. A line matches only one send: the user may send the same text twice on purpose.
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

/** Records that `line` is the result of the send `id`, so that no other send matches it. */
export function settle(key: QueryKey, id: string, line: Line): void {
  before.delete(id);
  taken.add(`${key} ${line.id}`);
}

/**
 * Sends a comment or message and adds it to the cached list. If the request is unconfirmed, looks
 * for it in the server's list: at once, and again before a retry with the same `id`.
 */
export async function sendOnce<Row extends Line, Page>(
  lines: Lines<Row, Page>,
  id: string,
  content: Words,
): Promise<Row | undefined> {
  const { key, read, linesOf, withLine, send } = lines;
  const look = async () => linesOfSent(lines, [{ id, content }], linesOf(await read())).get(id);

  const deliver = async () => {
    if (before.has(id)) {
      const arrived = await look();
      if (arrived) return arrived;
    } else {
      // After a lost response, the sent comment or message is recognised by an id above all those
      // known before the send. So a list that hasn't loaded yet is fetched first.
      const known = queryClient.getQueryData<Page>(key) ?? (await read());
      before.set(id, Math.max(0, ...linesOf(known).map((line) => line.id)));
    }
    return send(content).catch(async (failure) => {
      const line = mayBeDone(failure) && (await look().catch(() => undefined));
      if (!line) throw failure;
      return line;
    });
  };

  const line = await deliver();
  if (!line?.id) return undefined;
  settle(key, id, line);
  // Cancel fetches in flight: their result may lack the new line, and would remove it again.
  await queryClient.cancelQueries({ queryKey: key });
  queryClient.setQueryData<Page>(key, (page) =>
    page && linesOf(page).every((one) => one.id !== line.id) ? withLine(page, line) : page,
  );
  return line;
}
