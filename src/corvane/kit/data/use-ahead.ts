import { useState } from 'react';

import { isUnchanged } from '@/core/api/same-record';

/**
 * An optimistic value: what the user chose shows at once, until the saved value (`stored`) changes.
 * To roll back, set it to `stored`.
 */
export function useAhead<Value>(stored: Value): [Value, (chosen: Value) => void] {
  const [ahead, setAhead] = useState({ chosen: stored, over: stored });
  const holds = isUnchanged(stored, ahead.over);
  // Drop the optimistic value for good, or it would reappear if `stored` returned to its old value.
  if (!holds) setAhead({ chosen: stored, over: stored });
  return [holds ? ahead.chosen : stored, (chosen) => setAhead({ chosen, over: stored })];
}
