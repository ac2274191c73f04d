import { useEffect, useEffectEvent } from 'react';

import { useIsFocused } from './router';

/**
 * Opens the screen that follows the current one, such as that of a record just created, as soon as
 * `next` is set. If another screen covers this one, waits until the user returns.
 */
export function useOpenNext<Next>(next: Next | null, open: (next: Next) => void): void {
  const inFront = useIsFocused();
  const openIt = useEffectEvent(open);
  useEffect(() => {
    if (next !== null && inFront) openIt(next);
  }, [next, inFront]);
}
