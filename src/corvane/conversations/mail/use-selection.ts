import { useState } from 'react';

import { toggled } from '@/corvane/kit/data/toggled';

/** The messages that were picked in one place, in the order of picking. Elsewhere none are. */
export function useSelection(place: string) {
  const [picked, setPicked] = useState({ place, ids: [] as string[] });
  const ids = picked.place === place ? picked.ids : [];
  return {
    ids,
    clear: () => setPicked({ place, ids: [] }),
    toggle: (id: string) => setPicked({ place, ids: toggled(ids, id) }),
  };
}

export type Selection = ReturnType<typeof useSelection>;
