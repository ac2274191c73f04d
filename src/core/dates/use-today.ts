import { useSyncExternalStore } from 'react';

import { toDateKey } from './day-key';
import { everyMinute } from './ticks';

/**
 * The key of the current day, updated at midnight. A `new Date()` in a component is memoised at the
 * first render, so a screen left open overnight would keep showing yesterday.
 */
export const useToday = (): string =>
  useSyncExternalStore(everyMinute, () => toDateKey(new Date()));
