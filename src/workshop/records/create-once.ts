import { isRecord } from '@/core/api/answers';
import { makeOnce, type Making } from '@/core/api/make-once';
import { queryClient } from '@/core/query/query-client';
import { askWhetherSaved } from '@/core/ui/ask-whether-saved';

type Creation<Row> = Omit<Making<Row>, 'kind' | 'newest' | 'ask'> & {
  /** Where the cache keeps the lists that the new record belongs to. */
  family: string[];
};

/** Creates a record, and only once when the server doesn't confirm it. */
export const createOnce = <Row extends { id: number }>({
  family,
  ...making
}: Creation<Row>): Promise<Row> =>
  makeOnce({
    ...making,
    kind: family.join(' '),
    newest: newestRead(family),
    ask: askWhetherSaved,
  });

/** The newest id in the lists that were read. */
function newestRead(family: string[]): number {
  const lists = queryClient
    .getQueriesData({ queryKey: family })
    .map(([, data]) => (isRecord(data) ? (data.rows ?? data.events) : data))
    .filter(Array.isArray);
  return Math.max(0, ...lists.flat().map(({ id }) => Number(id) || 0));
}
