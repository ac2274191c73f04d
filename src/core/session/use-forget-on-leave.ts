import { useEffect, useRef } from 'react';

import { getToken } from '@/core/api/storage';
import { isInForeground } from '@/core/device/foreground';

/**
 * Calls `forget` when the user leaves the component, to discard a draft. Skipped if the session has
 * ended, so that the user can go on with the draft after signing in again.
 */
export function useForgetOnLeave(forget: () => void): void {
  const newest = useRef(forget);
  useEffect(() => {
    newest.current = forget;
  });
  useEffect(
    () => () => {
      // Android can unmount the whole app in the background, for example while the camera is open.
      if (!isInForeground()) return;
      void getToken().then((token) => {
        if (token) newest.current();
      });
    },
    [],
  );
}
