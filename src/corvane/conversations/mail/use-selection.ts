import { useState } from 'react';

import { toggled } from '@/corvane/kit/data/toggled';

/**
 * The ids of the selected mails, in the order of selection. `place` is the current folder and
 * mailbox; a selection made in another one doesn't count.
 */
export function useSelection(place: string) {
  const [picked, setPicked] = useState({ place, ids: [] as string[] });
  const ids = picked.place === place ? picked.ids : [];
  return {
    ids,
    /** Clears this folder's selection. A selection made in another folder meanwhile is kept. */
    clear: () => setPicked((now) => (now.place === place ? { place, ids: [] } : now)),
    toggle: (id: string) => setPicked({ place, ids: toggled(ids, id) }),
  };
}

export type Selection = ReturnType<typeof useSelection>;
