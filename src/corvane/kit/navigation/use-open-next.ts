import { useEffect, useEffectEvent } from 'react';

import { useIsFocused } from './router';

/**
 * Opens what replaces a screen, such as the record that it created. While another screen covers
 * this one, waits until the user returns.
 */
export function useOpenNext<Next>(next: Next | null, open: (next: Next) => void): void {
  const inFront = useIsFocused();
  const openIt = useEffectEvent(open);
  useEffect(() => {
    if (next !== null && inFront) openIt(next);
  }, [next, inFront]);
}
