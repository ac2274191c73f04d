import { useEffect, useState } from 'react';

import { getCurrentCoords, hasLocationPermission } from './location';
import { pingTimeEntryLocation } from './time-entries';

const PING_INTERVAL = 240_000;

/**
 * Reports the phone's place to a clock entry for as long as one is given, and tells whether the
 * last attempt knew the place. Access is looked up once: who grants it later is reported from the
 * next time they start working.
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
      // A lost one does no harm: the next is on its way.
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
