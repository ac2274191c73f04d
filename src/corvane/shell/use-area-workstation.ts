import { useEffect, useState } from 'react';

import { setWorkstationId, useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useIsFocused } from '@/corvane/kit/navigation/router';

/**
 * The workstation of this business area. While other screens cover the area, another space may
 * become active. The area is then suspended (`resting`), and reactivates its own workstation when
 * it returns to the front.
 */
export function useAreaWorkstation(): { workstation: number | null; resting: boolean } {
  const workstation = useActiveWorkstation();
  const inFront = useIsFocused();
  const [own] = useState(workstation);
  const [resting, setResting] = useState(false);

  if (!inFront && !resting && workstation !== own) setResting(true);
  if (inFront && resting && workstation === own) setResting(false);

  useEffect(() => {
    // Ignore errors: only storing the workstation can fail, and the stored copy is never read.
    if (inFront && resting) setWorkstationId(own).catch(() => undefined);
  }, [inFront, resting, own]);

  return { workstation, resting };
}
