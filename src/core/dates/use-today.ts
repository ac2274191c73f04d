import { useSyncExternalStore } from 'react';

import { toDateKey } from './day-key';
import { everyMinute } from './ticks';

/**
 * The key of the current day. A `new Date()` in a component is kept from its first render on: a screen that
 * stays open overnight would go on with yesterday.
 */
export const useToday = (): string =>
  useSyncExternalStore(everyMinute, () => toDateKey(new Date()));
