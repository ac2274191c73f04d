import { useEffect, useEffectEvent, useRef } from 'react';

import { readProfile } from './profile';
import type { SignedInUser } from './types';

/** Between two tries. */
const RETRY_MS = 5_000;

/**
 * Learns who is there while that is unknown, as after a start on a bad line: most screens wait for just
 * that. The returned function asks at once.
 */
export function useRecognition(
  isUnknown: boolean,
  onKnown: (user: SignedInUser | null) => void,
): () => Promise<void> {
  const tell = useEffectEvent(onKnown);
  const ask = useRef<() => Promise<void>>(undefined);
  useEffect(() => {
    if (!isUnknown) return;
    const stop = new AbortController();
    let asking: Promise<void> | undefined;
    const read = async () => {
      const user = await readProfile(stop.signal).catch(() => undefined);
      asking = undefined;
      if (user !== undefined && !stop.signal.aborted) tell(user);
    };
    ask.current = () => {
      asking = asking ?? read();
      return asking;
    };
    const timer = setInterval(ask.current, RETRY_MS);
    return () => {
      clearInterval(timer);
      stop.abort();
    };
  }, [isUnknown]);
  return async () => ask.current?.();
}
