import { QueryClient, type Query, type QueryObserverOptions } from '@tanstack/react-query';

import { listenToNews } from '@/core/api/news';

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /**
       * What is looked at is read again after each write, all else when somebody comes back to it. With
       * `later` all of it waits for that. With `elsewhere` it stays after this phone's writes, which put
       * their answers in, and grows old only by what happened elsewhere: for lists that are long to read.
       * With both, such a list never changes under somebody's finger. With `never` only its age counts.
       */
      news?: 'later' | 'elsewhere' | 'elsewhere later' | 'never';
    };
  }
}

const MINUTE = 60_000;
/** A screen that is opened refetches cached data that is older than this, in ms. */
const FRESH_ON_MOUNT = 30_000;

const clients: QueryClient[] = [];

/** A cache of server data. Each half of the app has one, with its own rule for how long it is kept. */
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
  // What is still on its way may have left before the change. Where it isn't begun anew, it is read twice.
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

/** Leaves nothing of who has read so far. */
export const clearCaches = (): void => clients.forEach((client) => client.clear());

/**
 * Drops every answer that no screen shows now, in all caches, and reads the others again. So a
 * screen that an odd answer has ended can start anew, while the others keep what they have.
 */
export async function forgetAnswers(): Promise<void> {
  const refetching = clients.map((client) => {
    client.removeQueries({ predicate: (query) => !query.getObserversCount() });
    return client.refetchQueries({ type: 'active' });
  });
  await Promise.all(refetching);
}

/**
 * The cache of the community and the workshop. Hooks that the business area uses too, where another
 * cache is provided, ask for this one by name.
 */
export const queryClient = createQueryClient();
