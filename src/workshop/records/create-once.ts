import { isRecord } from '@/core/api/answers';
import { makeOnce, type Making } from '@/core/api/make-once';
import { queryClient } from '@/core/query/query-client';
import { askWhetherSaved } from '@/core/ui/ask-whether-saved';

type Creation<Row> = Pick<Making<Row>, 'list' | 'inWords' | 'correct'> & {
  /** Where the cache keeps the lists that the new record belongs to. */
  family: string[];
  body: object;
  send: () => Promise<Row>;
};

/** Creates a record, and only once when the server doesn't confirm it. */
export const createOnce = <Row extends { id: number }>(creation: Creation<Row>): Promise<Row> => {
  const { family, body, send, list, inWords, correct } = creation;
  return makeOnce({
    kind: family.join(' '),
    sent: body,
    make: send,
    list,
    inWords,
    correct,
    newest: newestRead(family),
    ask: askWhetherSaved,
  });
};

/** The newest id in the lists that were read. */
function newestRead(family: string[]): number {
  const lists = queryClient
    .getQueriesData({ queryKey: family })
    .map(([, data]) => (isRecord(data) ? (data.rows ?? data.events) : data))
    .filter(Array.isArray);
  return Math.max(0, ...lists.flat().map(({ id }) => Number(id) || 0));
}
