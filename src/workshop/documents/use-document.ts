import type { UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';

import { useQuery } from '@/core/query/use-query';

/**
 * A quote or an order opened from a list. Until it is fetched, the list's row (`given`) wins over a
 * cached copy, which may be older.
 */
export function useDocument<Row extends object>(
  query: UseQueryOptions<Row, Error, Row, any>,
  given: Row,
) {
  const read = useQuery(query);
  const [cached] = useState({ data: read.data, at: read.dataUpdatedAt });
  // Once data was fetched or saved on this screen, it replaces `given`, even if a later refetch
  // fails. A save changes the cached data, but not its timestamp.
  const isRead = read.dataUpdatedAt > cached.at || read.data !== cached.data;
  return { read, row: isRead && read.data ? read.data : { ...read.data, ...given } };
}
