import { useEffect, useState } from 'react';

import { getCurrentCoords, hasLocationPermission } from './location';
import { pingTimeEntryLocation } from './time-entries';

const PING_INTERVAL = 240_000;

/**
 * Reports the phone's location at intervals while a clock entry is given. Returns whether the last
 * attempt had a location. The permission is checked once: if it is granted later, reporting begins
 * the next time the user starts working.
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
      // Ignore a failed report: the next one follows in a few minutes.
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
