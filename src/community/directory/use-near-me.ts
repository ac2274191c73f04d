import { useState } from 'react';

import { whereAmI, type Coordinates } from '@/core/device/location';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** The position that the directory is ordered by, once somebody has asked for it. */
export function useCercaDeMi() {
  const [posicion, setPosicion] = useState<Coordinates | null>(null);
  const [aviso, setAviso] = useState('');
  const { busy: buscando, run } = useOneAtATime();

  const localizar = () =>
    run(async () => {
      setAviso('');
      try {
        const aqui = await whereAmI();
        if (aqui === 'denied') setAviso('Puedes buscar por ciudad sin compartir tu ubicación.');
        else setPosicion(aqui);
      } catch {
        setAviso('No pudimos obtener tu ubicación. Intenta de nuevo o busca por ciudad.');
      }
    });
  return { posicion, buscando, aviso, localizar };
}
