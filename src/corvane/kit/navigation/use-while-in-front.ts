import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';

/** Runs `action` every `interval` ms while `wanted` is true and the screen is in front. */
export function useWhileInFront(wanted: boolean, action: () => void, interval: number) {
  const inFront = useInFront();
  const run = useEffectEvent(action);
  useEffect(() => {
    if (!wanted || !inFront) return;
    const timer = setInterval(() => run(), interval);
    return () => clearInterval(timer);
  }, [wanted, inFront, interval]);
}
