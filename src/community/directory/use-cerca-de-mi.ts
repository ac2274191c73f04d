/*
 * Asks the phone for its position on demand, and keeps the result together with a busy flag and a
 * notice for the user.
 */
import { useState } from 'react';

import { whereAmI, type Coordinates } from '@/core/device/location';

/** The position that the directory is ordered by, once somebody has asked for it. */
export function useCercaDeMi() {
  const [posicion, setPosicion] = useState<Coordinates | null>(null);
  const [buscando, setBuscando] = useState(false);
  const [aviso, setAviso] = useState('');

  const localizar = async () => {
    setBuscando(true);
    setAviso('');
    try {
      const aqui = await whereAmI();
      // A refusal arrives as a value, other failures as exceptions. Neither touches `posicion`, so
      // a position found earlier stays in use.
      if (aqui === 'denied') setAviso('Puedes buscar por ciudad sin compartir tu ubicación.');
      else setPosicion(aqui);
    } catch {
      setAviso('No pudimos obtener tu ubicación. Intenta de nuevo o busca por ciudad.');
    }
    // Reached in each case, because the `catch` doesn't throw again.
    setBuscando(false);
  };
  return { posicion, buscando, aviso, localizar };
}
