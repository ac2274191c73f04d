import { createQueryClient } from '@/core/query/query-client';

/**
 * The business area's own cache, which `useQuery`, `useFetched` and `usePaginatedList` read through. It
 * belongs to one user in one workstation at a time: the area empties it whenever it is entered or left.
 */
export const queryClient = createQueryClient({ gcTime: 60_000 });
