import { useEffect, useEffectEvent, useRef } from 'react';

import { readProfile } from './profile-answer';
import type { SignedInUser } from './types';

/** Pause between two profile requests, in ms. */
const RETRY_MS = 5_000;

/**
 * Retries the profile request while `isUnknown`: after a start without a connection there is a
 * token but no user, and most screens need the user. Returns a function that retries at once.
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
