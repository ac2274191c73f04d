import { useState } from 'react';

import { toggled } from '@/corvane/kit/data/toggled';

/** The messages that were picked, in the order of picking. */
export function useSelection() {
  const [ids, setIds] = useState<string[]>([]);
  return {
    ids,
    clear: () => setIds([]),
    toggle: (id: string) => setIds((now) => toggled(now, id)),
  };
}

export type Selection = ReturnType<typeof useSelection>;
