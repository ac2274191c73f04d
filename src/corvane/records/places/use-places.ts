import { use, useEffect, useState } from 'react';

import { useLookup } from '@/corvane/kit/data/use-lookup';
import { SheetContentContext } from '@/corvane/kit/ui/sheet-scroller';

import { placesAutocomplete } from './places';

/**
 * Places for what one types, until one is chosen or somebody turns to another field: whoever does so
 * wants to see it. The next letter, or a touch of the field itself, brings them back.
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
