import type { QueryKey } from '@tanstack/react-query';

import { isRecord } from '@/core/api/answers';

import { queryClient } from './query-client';

type Change<Row> = (row: Row) => Row | null;

/**
 * Updates one record in all cached queries under the key prefix `family`, without a refetch.
 * `change` gets the cached record and returns the new one, or null to remove it from lists.
 */
export function putRecord<Row extends { id: number }>(
  family: QueryKey,
  id: number | null | undefined,
  change: Change<Row>,
): void {
  // An undefined id would match every object without an id, such as the pages of a list.
  if (id == null) return;
  for (const query of queryClient.getQueryCache().findAll({ queryKey: family })) {
    const put = () => {
      const before = query.state.data;
      const data = changed(before, id, change as Change<unknown>);
      // `setState` doesn't reset the query's age. Apart from this record, its data is as old as
      // before.
      if (data !== before && data !== null) query.setState({ data });
    };
    put();
    // A fetch in flight may predate the write and undo this update, so apply it again afterwards.
    if (query.state.fetchStatus === 'fetching') void query.promise?.catch(() => {}).then(put);
  }
}

/** Adds a new record to the top of a cached list, where the server would put it. */
export function putFirst<Row extends { id: number }>(list: QueryKey, made: Row): void {
  const query = queryClient.getQueryCache().find<Row[]>({ queryKey: list });
  const others = query?.state.data?.filter(({ id }) => id !== made.id);
  if (others && made.id) query!.setState({ data: [made, ...others] });
}

/**
 * Applies `change` within cached data. Data without the record keeps its identity, to avoid a
 * re-render.
 */
function changed(held: unknown, id: number, change: Change<unknown>): unknown {
  if (Array.isArray(held)) {
    const rows = held.map((row) => changed(row, id, change));
    return rows.some((row, i) => row !== held[i]) ? rows.filter((row) => row !== null) : held;
  }
  if (!isRecord(held)) return held;
  if (held.id === id) return change(held);
  // An object with an id is another record. Only containers without one, such as pages, are
  // searched.
  if ('id' in held) return held;
  const parts = Object.entries(held).map(([name, part]) => [name, changed(part, id, change)]);
  return parts.some(([name, part]) => part !== held[name as string])
    ? Object.fromEntries(parts)
    : held;
}
