import { useRef, useState } from 'react';

import { newsRead } from '@/core/api/news';
import { underWay } from '@/core/jobs/jobs';

/** Lets a form send one thing at a time: whatever is asked while something runs is ignored. */
export function useOneAtATime() {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const run = async (action: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    // Busy until the screen shows what was done.
    await underWay(action())
      .finally(newsRead)
      .finally(() => {
        running.current = false;
        setBusy(false);
      });
  };
  return { busy, run };
}
