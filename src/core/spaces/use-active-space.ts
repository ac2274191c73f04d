import { useIsFocused, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { setWorkstationId } from './active-workstation';
import { esComunidad, type Workstation } from './workstation';

/**
 * Keeps the active workstation in step with the screen: the space it shows or, on the feed, the
 * community. Only the screen in front counts; when one returns to the front, its space does too.
 */
export function useEspacioActivo(espacios: Workstation[] | undefined, negocioId?: number) {
  const alFrente = useIsFocused();
  const enElFeed = usePathname() === '/';
  const manda = alFrente && (negocioId !== undefined || enElFeed);

  useEffect(() => {
    if (!espacios || !manda) return;
    const propio = espacios.find((espacio) =>
      negocioId === undefined ? esComunidad(espacio) : espacio.id === negocioId,
    );
    // The value counts at once; its stored copy is never read, so a failure there costs nothing.
    setWorkstationId(propio?.id ?? null).catch(() => undefined);
  }, [espacios, manda, negocioId]);
}
