import { useState } from 'react';

import { isUnchanged } from '@/core/api/same-record';

/**
 * What a record says, or what was just made of it: that shows at once, and holds until the record says
 * something else than it did. Setting `stored` again takes it back.
 */
export function useAhead<Value>(stored: Value): [Value, (chosen: Value) => void] {
  const [ahead, setAhead] = useState({ chosen: stored, over: stored });
  const holds = isUnchanged(stored, ahead.over);
  // Should the record say the old thing again some day, that is news.
  if (!holds) setAhead({ chosen: stored, over: stored });
  return [holds ? ahead.chosen : stored, (chosen) => setAhead({ chosen, over: stored })];
}
