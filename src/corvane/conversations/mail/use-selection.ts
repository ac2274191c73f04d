import { useState } from 'react';

/** The messages that were picked, in the order of picking. */
export function useSelection() {
  const [ids, setIds] = useState<string[]>([]);
  return {
    ids,
    clear: () => setIds([]),
    toggle: (id: string) =>
      setIds((now) => (now.includes(id) ? now.filter((one) => one !== id) : [...now, id])),
  };
}
