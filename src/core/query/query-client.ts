import { QueryClient, type Query, type QueryObserverOptions } from '@tanstack/react-query';

import { listenToNews } from '@/core/api/news';

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /**
       * When the query is refetched after a change on the server.
       *
       * - unset: at once if its screen is in front, otherwise when the user returns to it.
       * - `later`: only when the user returns to its screen.
       * - `elsewhere`: not after this phone's own writes, which update the cache directly; only
       *   after a push notification, a lost response or a pull-to-refresh. For lists that are slow
       *   to fetch.
       * - `elsewhere later`: both, so that a list never shifts while the user reads it.
       * - `never`: only when it is stale by age.
       */
      news?: 'later' | 'elsewhere' | 'elsewhere later' | 'never';
    };
  }
}

const MINUTE = 60_000;
/** A screen that is opened refetches cached data that is older than this, in ms. */
const FRESH_ON_MOUNT = 30_000;

const clients: QueryClient[] = [];

/** Creates a query cache that refetches after writes. Each half of the app has one. */
export function createQueryClient(
  queries: Pick<QueryObserverOptions, 'gcTime' | 'retry'> = {},
): QueryClient {
  const client = new QueryClient({
    defaultOptions: {
      queries: {
        staleTime: MINUTE,
        refetchOnMount: ({ state }) =>
          Date.now() - state.dataUpdatedAt > FRESH_ON_MOUNT ? 'always' : true,
        gcTime: 5 * MINUTE,
        retry: 1,
        ...queries,
      },
    },
  });
  clients.push(client);
  listenToNews((elsewhere) => readAgain(client, elsewhere));
  return client;
}

async function readAgain(client: QueryClient, elsewhere: boolean): Promise<void> {
  const isOld = ({ meta, state }: Query) =>
    meta?.news !== 'never' &&
    (elsewhere ||
      !meta?.news?.startsWith('elsewhere') ||
      state.isInvalidated ||
      state.fetchStatus === 'fetching');
  const isReadNow = (query: Query) => query.isActive() && !query.meta?.news?.endsWith('later');
  const renew = async (predicate: (query: Query) => boolean) => {
    await client.invalidateQueries({ predicate, refetchType: 'none' });
    await client.refetchQueries({ predicate: (query) => predicate(query) && isReadNow(query) });
  };
  // A fetch in flight may predate the write. Those that aren't restarted below are repeated when
  // they end.
  const early = client.getQueryCache().findAll({
    fetchStatus: 'fetching',
    predicate: (query) => isOld(query) && (!query.state.data || !isReadNow(query)),
  });
  const readTwice = early.map(async (query) => {
    await query.fetch().catch(() => undefined);
    await renew((one) => one === query);
  });
  await Promise.all([renew(isOld), ...readTwice]);
}

/** Empties all query caches. */
export const clearCaches = (): void => clients.forEach((client) => client.clear());

/**
 * Drops the cached data that no screen uses and refetches the rest, in all caches. Lets a screen
 * that crashed on a malformed response start over, while the other screens keep their data.
 */
export async function forgetAnswers(): Promise<void> {
  const refetching = clients.map((client) => {
    client.removeQueries({ predicate: (query) => !query.getObserversCount() });
    return client.refetchQueries({ type: 'active' });
  });
  await Promise.all(refetching);
}

/**
 * The cache of the community and the workshop. Hooks that also run in the business area, which
 * provides another cache, pass this one explicitly.
 */
export const queryClient = createQueryClient();
