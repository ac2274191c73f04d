import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';

import { useReading, type Query } from './use-fetched';

export type { Query };

/**
 * Reads a path. Nothing is asked while there is none. `select` makes what the screen needs of the answer's
 * body: `listOf` for rows, `dataOf` for a record. Where it throws, the read has failed. `RowList` and
 * `RecordView` show what comes of it, and `explain` says why it failed, on a screen that isn't in English.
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
