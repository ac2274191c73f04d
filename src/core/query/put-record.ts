import type { QueryKey } from '@tanstack/react-query';

import { isRecord } from '@/core/api/answers';

import { queryClient } from './query-client';

type Change<Row> = (row: Row) => Row | null;

/**
 * Puts what a write answers wherever it is shown: `change` gets the record from each answer of the family
 * that holds it, alone or in a list, and says what it is now, or null when it is gone.
 */
export function putRecord<Row extends { id: number }>(
  family: QueryKey,
  id: number | null | undefined,
  change: Change<Row>,
): void {
  // No id at all is what the pages of a list have, too.
  if (id == null) return;
  for (const query of queryClient.getQueryCache().findAll({ queryKey: family })) {
    const put = () => {
      const before = query.state.data;
      const data = changed(before, id, change as Change<unknown>);
      // As old as it was: the rest of it wasn't read.
      if (data !== before && data !== null) query.setState({ data });
    };
    put();
    // What is on its way was asked for before, and would undo it.
    if (query.state.fetchStatus === 'fetching') void query.promise?.catch(() => {}).then(put);
  }
}

/** Puts a new record first in a complete list, as the server does. */
export function putFirst<Row extends { id: number }>(list: QueryKey, made: Row): void {
  const query = queryClient.getQueryCache().find<Row[]>({ queryKey: list });
  const others = query?.state.data?.filter(({ id }) => id !== made.id);
  if (others && made.id) query!.setState({ data: [made, ...others] });
}

/** The same object where it doesn't hold the record, so that nothing is drawn again for it. */
function changed(held: unknown, id: number, change: Change<unknown>): unknown {
  if (Array.isArray(held)) {
    const rows = held.map((row) => changed(row, id, change));
    return rows.some((row, i) => row !== held[i]) ? rows.filter((row) => row !== null) : held;
  }
  if (!isRecord(held)) return held;
  if (held.id === id) return change(held);
  // Lists and their pages have no id, and neither has what holds a few facts beside a list.
  if ('id' in held) return held;
  const parts = Object.entries(held).map(([name, part]) => [name, changed(part, id, change)]);
  return parts.some(([name, part]) => part !== held[name as string])
    ? Object.fromEntries(parts)
    : held;
}
