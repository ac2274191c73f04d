import { listenToNews } from '@/core/api/news';
import { createQueryClient } from '@/core/query/query-client';

const MINUTE = 60_000;

/**
 * The business area's own cache, which `useQuery`, `useFetched` and `usePaginatedList` read through. It
 * belongs to one user in one workstation at a time: the area empties it whenever it is entered or left.
 */
export const queryClient = createQueryClient({ staleTime: MINUTE, gcTime: MINUTE });

/**
 * After a change, what is looked at is read again at once, and all else when somebody comes back to it.
 * A first answer that is still on its way may have left before the change: it is read twice.
 */
listenToNews(async () => {
  const first = queryClient
    .getQueryCache()
    .findAll({ fetchStatus: 'fetching', predicate: ({ state }) => state.data === undefined });
  const readTwice = first.map(async (query) => {
    await query.fetch().catch(() => undefined);
    await queryClient.invalidateQueries({ queryKey: query.queryKey, exact: true });
  });
  await Promise.all([queryClient.invalidateQueries(), ...readTwice]);
});
