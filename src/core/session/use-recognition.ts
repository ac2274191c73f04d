import { useEffect, useEffectEvent, useRef } from 'react';

import { readProfile } from './profile-answer';
import type { SignedInUser } from './types';

/** Between two tries. */
const RETRY_MS = 5_000;

/**
 * After a start on a bad line nobody knows who is there, and most screens wait for just that. It is asked
 * again and again while it is `unknown`, and at once when the person wants it.
 */
export function useRecognition(isUnknown: boolean, know: (user: SignedInUser | null) => void) {
  const known = useEffectEvent(know);
  const ask = useRef<() => Promise<void>>(undefined);
  useEffect(() => {
    if (!isUnknown) return;
    const stop = new AbortController();
    let asking: Promise<void> | undefined;
    const read = () =>
      readProfile(stop.signal)
        .then((user) => !stop.signal.aborted && known(user))
        .catch(() => undefined)
        .then(() => void (asking = undefined));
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
