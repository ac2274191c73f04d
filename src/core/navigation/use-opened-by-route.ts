import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useRouteId } from './route-params';

/**
 * Opens the record that a route parameter names, such as `?ordenId=12`. Then removes the parameter,
 * so that returning to the screen doesn't open the record again. Ignores an invalid id.
 */
export function useOpenedByRoute(name: string, open: (id: number) => void): void {
  const router = useRouter();
  const id = useRouteId(name);
  const openIt = useEffectEvent((asked: number) => open(asked));
  const forgetIt = useEffectEvent(() => router.setParams({ [name]: undefined }));
  useEffect(() => {
    if (!id) return;
    openIt(id);
    // Remove the parameter a tick later: during app start, the browser's URL wouldn't change yet.
    const timer = setTimeout(() => forgetIt());
    return () => clearTimeout(timer);
  }, [id]);
}
