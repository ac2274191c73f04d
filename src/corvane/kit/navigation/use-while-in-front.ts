import { useEffect, useEffectEvent } from 'react';

import { useForeground } from '@/core/device/foreground';

import { useIsFocused } from './router';

/** Does something again and again while the screen is looked at and there is reason to. */
export function useWhileInFront(wanted: boolean, action: () => void, interval: number) {
  const inFront = [useIsFocused(), useForeground()].every(Boolean);
  const run = useEffectEvent(action);
  useEffect(() => {
    if (!wanted || !inFront) return;
    const timer = setInterval(() => run(), interval);
    return () => clearInterval(timer);
  }, [wanted, inFront, interval]);
}
