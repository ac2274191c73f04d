import { isRecord } from '@/core/api/answers';
import { makeOnce } from '@/core/api/make-once';
import { queryClient } from '@/core/query/query-client';

type Creation<Row> = {
  /** Where the cache keeps the lists that the new record belongs to. */
  family: string[];
  body: object;
  send: () => Promise<Row>;
  /** All records there are. */
  list: () => Promise<Row[]>;
};

/** Creates a record, and only once when the answer is lost. */
export const createOnce = <Row extends { id: number }>(creation: Creation<Row>): Promise<Row> => {
  const { family, body, send, list } = creation;
  return makeOnce({
    what: [family, body],
    make: send,
    before: newestKnown(family),
    find: async (newest) =>
      newest === undefined
        ? undefined
        : (await list()).find((row) => row.id > newest && holds(row, body)),
  });
};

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
