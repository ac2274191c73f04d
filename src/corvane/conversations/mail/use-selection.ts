import { useState } from 'react';

import { toggled } from '@/corvane/kit/data/toggled';

/**
 * The selected messages, in the order of selection. Empty while `place` differs from where they
 * were selected.
 */
export function useSelection(place: string) {
  const [picked, setPicked] = useState({ place, ids: [] as string[] });
  const ids = picked.place === place ? picked.ids : [];
  return {
    ids,
    /** Called late, after a batch has ended, it leaves a selection made elsewhere alone. */
    clear: () => setPicked((now) => (now.place === place ? { place, ids: [] } : now)),
    toggle: (id: string) => setPicked({ place, ids: toggled(ids, id) }),
  };
}

export type Selection = ReturnType<typeof useSelection>;
