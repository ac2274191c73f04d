import { useState } from 'react';

import { whereAmI, type Coordinates } from '@/core/device/location';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/**
 * The user's position, by which the directory is sorted. It is unknown until the user taps the
 * button that locates the phone.
 */
export function useNearMe() {
  const [position, setPosition] = useState<Coordinates | null>(null);
  const [notice, setNotice] = useState('');
  const { busy: locating, run } = useOneAtATime();

  const locate = () =>
    run(async () => {
      setNotice('');
      try {
        const here = await whereAmI();
        if (here === 'denied') setNotice('Puedes buscar por ciudad sin compartir tu ubicación.');
        else setPosition(here);
      } catch {
        setNotice('No pudimos obtener tu ubicación. Intenta de nuevo o busca por ciudad.');
      }
    });
  return { position, locating, notice, locate };
}
