import { useState } from 'react';

import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';

type Form = { saving: boolean; failure: unknown; close: () => void };

/**
 * Discards the draft of a full-screen form when the user leaves, unless it is being saved. A user
 * who comes back then sees the running save, and doesn't send it twice. `onSaved` is called when
 * that save succeeds.
 */
export function useSaveOnItsWay({ saving, failure, close }: Form, onSaved: () => void): void {
  useForgetOnLeave(close);
  const [cameBack, setCameBack] = useState(saving);
  if (cameBack && !saving) {
    setCameBack(false);
    if (!failure) onSaved();
  }
}
