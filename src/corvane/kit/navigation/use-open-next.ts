import { useEffect, useEffectEvent } from 'react';

import { useIsFocused } from './router';

/**
 * Opens what takes the place of a screen, such as the record that it made. While another one lies over
 * it that waits until people come back: they keep what they look at.
 */
export function useOpenNext<Next>(next: Next | null, open: (next: Next) => void): void {
  const inFront = useIsFocused();
  const openIt = useEffectEvent(open);
  useEffect(() => {
    if (next !== null && inFront) openIt(next);
  }, [next, inFront]);
}
