import { useState } from 'react';

import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';

type Form = { saving: boolean; failure: unknown; close: () => void };

/**
 * For a form that is a whole screen. Leaving discards the draft, unless it is being saved: a user
 * who comes back sees the running save and doesn't send it twice. `onSaved` is called when that
 * save ends without an error.
 */
export function useSaveOnItsWay({ saving, failure, close }: Form, onSaved: () => void): void {
  useForgetOnLeave(close);
  const [cameBack, setCameBack] = useState(saving);
  if (cameBack && !saving) {
    setCameBack(false);
    if (!failure) onSaved();
  }
}
