import { useSyncExternalStore } from 'react';

import { everyMinute } from '@/core/dates/ticks';

import { isActiveNow } from './person-presence';
import { usePresence } from './presence-provider';

/** Whether somebody is there now. It ends by the time alone, also while nothing is heard of them. */
export function useActiveNow(personId: number | string): boolean {
  const presence = usePresence(personId);
  return useSyncExternalStore(everyMinute, () => isActiveNow(presence));
}
