import { useSyncExternalStore } from 'react';

import { everyMinute } from '@/core/dates/ticks';

import { isActiveNow } from './person-presence';
import { usePresence } from './presence-provider';

/** Whether a person is active now. Rechecked every minute, so it expires even without an event. */
export function useActiveNow(personId: number | string): boolean {
  const presence = usePresence(personId);
  return useSyncExternalStore(everyMinute, () => isActiveNow(presence));
}
