import { useIsFocused, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { setWorkstationId } from './active-workstation';
import { esComunidad, type Workstation } from './workstation';

/**
 * Makes the focused screen's space the active one: `negocioId`, or the community on the feed. Runs
 * again when the screen regains focus.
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
    // The id is set in memory at once. Its stored copy is never read, so a storage error is
    // harmless.
    setWorkstationId(own?.id ?? null).catch(() => undefined);
  }, [spaces, counts, negocioId]);
}
