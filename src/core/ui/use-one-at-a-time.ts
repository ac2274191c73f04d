import { useRef, useState } from 'react';

import { newsRead } from '@/core/api/news';
import { underWay } from '@/core/jobs/under-way';

/** Runs one action at a time: calls made while one is running are ignored. */
export function useOneAtATime() {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const run = async (action: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    // Stay busy until the refetches after the action have finished, too.
    await underWay(action())
      .finally(newsRead)
      .finally(() => {
        running.current = false;
        setBusy(false);
      });
  };
  return { busy, run };
}
