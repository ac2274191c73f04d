import { use, useEffect, useState } from 'react';

import { useLookup } from '@/corvane/kit/data/use-lookup';
import { SheetContentContext } from '@/corvane/kit/ui/sheet-scroller';

import { placesAutocomplete } from './places';

/**
 * Place suggestions for the typed text. They hide once one is chosen or the user touches another
 * field, which they would cover. Typing, or touching the field itself, shows them again.
 */
export function usePlaces(text: string, options?: Parameters<typeof useLookup>[2]) {
  const [settledFor, setSettledFor] = useState<string | null>(null);
  if (settledFor !== null && settledFor !== text) setSettledFor(null);
  const { found, searching } = useLookup(
    settledFor === text ? '' : text,
    placesAutocomplete,
    options,
  );
  const { onTouch } = use(SheetContentContext);
  useEffect(() => onTouch(() => setSettledFor(text)), [onTouch, text]);

  return {
    places: found ?? [],
    searching,
    putAway: () => setSettledFor(text),
    bringBack: () => setSettledFor(null),
  };
}
