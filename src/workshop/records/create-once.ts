import { isRecord } from '@/core/api/answers';
import { isUnanswered } from '@/core/api/errors';
import { queryClient } from '@/core/query/query-client';

type Creation<Row> = {
  /** Where the cache keeps the lists that the new record belongs to. */
  family: string[];
  body: object;
  send: () => Promise<Row>;
  /** All records there are. */
  list: () => Promise<Row[]>;
};

/** What was sent and never answered, with the newest record that was known by then. */
const unanswered = new Map<string, number>();

/**
 * Creates a record. Without an answer it may stand all the same, and sent again it would stand there
 * twice: it is looked for before that, at once and whenever the same is sent again.
 */
export async function createOnce<Row extends { id: number }>(
  creation: Creation<Row>,
): Promise<Row> {
  const { family, body, send, list } = creation;
  const attempt = JSON.stringify([family, body]);
  const newest = unanswered.get(attempt) ?? newestKnown(family);
  const findIt = async () =>
    (await list()).find((row) => newest !== undefined && row.id > newest && holds(row, body));

  let stored = unanswered.has(attempt) ? await findIt() : undefined;
  try {
    stored ??= await send();
  } catch (failure) {
    if (!isUnanswered(failure) || newest === undefined) throw failure;
    unanswered.set(attempt, newest);
    stored = await findIt().catch(() => undefined);
    if (!stored) throw failure;
  }
  unanswered.delete(attempt);
  return stored;
}

/** Ids only grow. Undefined while no list has been read. */
function newestKnown(family: string[]): number | undefined {
  const lists = queryClient
    .getQueriesData({ queryKey: family })
    .map(([, data]) => (isRecord(data) ? data.rows : data))
    .filter(Array.isArray);
  if (!lists.length) return undefined;
  return Math.max(0, ...lists.flat().map(({ id }) => Number(id) || 0));
}

/** Whether a record says what was sent. The server may write a date or an amount in its own way. */
const holds = (row: object, body: object): boolean =>
  Object.entries(body).every(([field, sent]) => {
    const stored = (row as Record<string, unknown>)[field];
    if (sent === null || sent === undefined) return !stored;
    if (typeof sent === 'number') return Number(stored) === sent;
    return typeof sent !== 'string' || String(stored ?? '').startsWith(sent);
  });
