import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';

/** Does something again and again while the screen is looked at and there is reason to. */
export function useWhileInFront(wanted: boolean, action: () => void, interval: number) {
  const inFront = useInFront();
  const run = useEffectEvent(action);
  useEffect(() => {
    if (!wanted || !inFront) return;
    const timer = setInterval(() => run(), interval);
    return () => clearInterval(timer);
  }, [wanted, inFront, interval]);
}
