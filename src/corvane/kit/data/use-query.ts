import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';

import { useReading, type Query } from './use-fetched';

export type { Query };

/**
 * The firm's `useQuery`: GETs `path`, or nothing while it is null. `select` extracts the data from
 * the response body: `listOf` for rows, `dataOf` for a record. If it throws, the query fails. Pass
 * the result to `RecordView`, or through `rowsOfQuery` to `RowList`. `explain` replaces the English
 * error message.
 */
export function useQuery<T = any>(
  path: string | null,
  params: object = {},
  select?: (body: any) => T,
  explain = explained,
): Query<T> {
  const read = async () => (await api.get(path!, { params })).data;
  return useReading({ key: [path, params], read, whyNot: explain, shown: !!path }, select);
}

const explained = (failure: unknown) => errorMessage(failure, 'Failed to load');
