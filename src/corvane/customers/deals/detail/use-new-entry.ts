import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

type Options<Fields> = {
  empty: Fields;
  add: (fields: Fields) => Promise<unknown>;
  /** What is said when that fails. */
  failure: string;
};

/**
 * What is being written for one of a deal's lists. It stays until it was added, and what was typed
 * meanwhile is the next one.
 */
export function useNewEntry<Fields>({ empty, add, failure }: Options<Fields>) {
  const [fields, setFields] = useState(empty);
  const { busy, run } = useOneAtATime();
  const submit = () =>
    run(async () => {
      try {
        await add(fields);
      } catch {
        return showAlert('Error', failure);
      }
      setFields((now) => (now === fields ? empty : now));
    });
  return { fields, setFields, busy, submit };
}

export type NewEntry<Fields> = ReturnType<typeof useNewEntry<Fields>>;
