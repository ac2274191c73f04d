import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import { presenceLine } from './presence';
import { presenceQuery } from './queries';

/** The other member's presence line in a conversation: online, or when they last were. */
export function usePresence(person: number): string | null {
  const { user } = useAuth();
  const { data, isError } = useQuery({
    ...presenceQuery(user?.id),
    select: (presence) => presenceLine(presence, person),
  });
  return (!isError && data) || null;
}
