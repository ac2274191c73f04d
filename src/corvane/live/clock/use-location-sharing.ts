import { useEffect, useState } from 'react';

import { getCurrentCoords, hasLocationPermission } from './location';
import { pingTimeEntryLocation } from './time-entries';

const PING_INTERVAL = 240_000;

/**
 * Reports the phone's location to a clock entry while one is given, and returns whether the last
 * attempt had a location. The permission is checked once: if it is granted later, reporting begins
 * the next time the member starts working.
 */
export function useLocationSharing(entryId: number | undefined): boolean {
  const [sharing, setSharing] = useState(false);

  useEffect(() => {
    if (!entryId) return;
    let ended = false;
    let timer: ReturnType<typeof setInterval> | undefined;
    const ping = async () => {
      const coords = await getCurrentCoords();
      if (ended) return;
      setSharing(!!coords);
      // A failed ping is ignored: the next one follows.
      if (coords) await pingTimeEntryLocation(entryId, coords).catch(() => undefined);
    };
    const start = async () => {
      if (!(await hasLocationPermission()) || ended) return;
      await ping();
      if (!ended) timer = setInterval(ping, PING_INTERVAL);
    };
    void start();
    return () => {
      ended = true;
      clearInterval(timer);
      setSharing(false);
    };
  }, [entryId]);

  return sharing;
}
