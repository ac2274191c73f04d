import { useEffect, useState } from 'react';

import { setWorkstationId, useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useIsFocused } from '@/corvane/kit/navigation/router';

/**
 * The workstation of this business area. While other screens cover the area, another space may come
 * into force. The area then rests, and when it returns to the front its own workstation does too.
 */
export function useAreaWorkstation(): { workstation: number | null; resting: boolean } {
  const workstation = useActiveWorkstation();
  const inFront = useIsFocused();
  const [own] = useState(workstation);
  const [resting, setResting] = useState(false);

  if (!inFront && !resting && workstation !== own) setResting(true);
  if (inFront && resting && workstation === own) setResting(false);

  useEffect(() => {
    // In force at once; its stored copy is never read, so a failure there costs nothing.
    if (inFront && resting) setWorkstationId(own).catch(() => undefined);
  }, [inFront, resting, own]);

  return { workstation, resting };
}
