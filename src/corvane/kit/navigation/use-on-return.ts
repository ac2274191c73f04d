import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsFocused } from './router';

/** Runs whenever people come back to the screen from another one. */
export function useOnReturn(action: () => void): void {
  const inFront = useIsFocused();
  const wasLeft = useRef(false);
  const run = useEffectEvent(action);
  useEffect(() => {
    if (!inFront) wasLeft.current = true;
    else if (wasLeft.current) run();
  }, [inFront]);
}
