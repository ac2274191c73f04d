import { useEffect, useRef } from 'react';

import { getToken } from '@/core/api/storage';
import { isInForeground } from '@/core/device/foreground';

/**
 * Gives up a form as soon as its screen is left. Only the end of the session leaves it there: then one
 * goes on with it afterwards.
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
