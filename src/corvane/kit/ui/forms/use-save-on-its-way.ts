import { useState } from 'react';

import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';

type Form = { saving: boolean; failure: unknown; close: () => void };

/**
 * For a form that is a screen: it is given up when one leaves, but what is being saved stays, so that
 * nobody sends it again because it seems to be gone. `onSaved` leads those on who came back meanwhile.
 */
export function useSaveOnItsWay({ saving, failure, close }: Form, onSaved: () => void): void {
  useForgetOnLeave(close);
  const [cameBack, setCameBack] = useState(saving);
  if (cameBack && !saving) {
    setCameBack(false);
    if (!failure) onSaved();
  }
}
