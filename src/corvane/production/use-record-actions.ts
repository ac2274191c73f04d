import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** What is done to a record on its own screen, one thing at a time. */
export function useRecordActions<Action extends string>() {
  const { busy, run } = useOneAtATime();
  const [action, setAction] = useState<Action | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [isDeleted, setDeleted] = useState(false);
  return {
    /** Nothing else can be begun. */
    rests: busy || isDeleted,
    running: busy ? action : null,
    error,
    markDeleted: () => setDeleted(true),
    perform: (next: Action, act: () => Promise<unknown>, otherwise: string) =>
      run(async () => {
        setAction(next);
        setError(null);
        try {
          await act();
        } catch (failure) {
          setError(errorMessage(failure, otherwise));
        }
      }),
  };
}
