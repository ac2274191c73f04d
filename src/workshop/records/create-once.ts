import { isRecord } from '@/core/api/answers';
import { makeOnce, type Making } from '@/core/api/make-once';
import { queryClient } from '@/core/query/query-client';
import { askWhetherSaved } from '@/core/ui/ask-whether-saved';

type Creation<Row> = Omit<Making<Row>, 'kind' | 'newest' | 'ask'> & {
  /** The query key prefix of the lists that the new record belongs to. */
  family: string[];
};

/** Creates a record, without a duplicate if the response is lost. */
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

/** The highest id in the cached lists. */
function newestRead(family: string[]): number {
  const lists = queryClient
    .getQueriesData({ queryKey: family })
    .map(([, data]) => (isRecord(data) ? (data.rows ?? data.events) : data))
    .filter(Array.isArray);
  return Math.max(0, ...lists.flat().map(({ id }) => Number(id) || 0));
}
