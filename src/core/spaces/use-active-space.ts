import { useIsFocused, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { setWorkstationId } from './active-workstation';
import { esComunidad, type Workstation } from './workstation';

/**
 * Keeps the active workstation in step with the screen: the space it shows or, on the feed, the
 * community. Only the screen in front counts; when one returns to the front, its space does too.
 */
export function useActiveSpace(spaces: Workstation[] | undefined, negocioId?: number) {
  const inFront = useIsFocused();
  const onTheFeed = usePathname() === '/';
  const counts = inFront && (negocioId !== undefined || onTheFeed);

  useEffect(() => {
    if (!spaces || !counts) return;
    const own = spaces.find((space) =>
      negocioId === undefined ? esComunidad(space) : space.id === negocioId,
    );
    // The value counts at once; its stored copy is never read, so a failure there costs nothing.
    setWorkstationId(own?.id ?? null).catch(() => undefined);
  }, [spaces, counts, negocioId]);
}
