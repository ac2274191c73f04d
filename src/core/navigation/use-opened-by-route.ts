import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useRouteId } from './route-params';

/**
 * Opens what a route asks for beside its screen, such as `?ordenId=12`. Then the id leaves the route,
 * so that coming back doesn't open it again. What is no id does nothing.
 */
export function useOpenedByRoute(name: string, open: (id: number) => void): void {
  const router = useRouter();
  const id = useRouteId(name);
  const openIt = useEffectEvent((asked: number) => open(asked));
  const forgetIt = useEffectEvent(() => router.setParams({ [name]: undefined }));
  useEffect(() => {
    if (!id) return;
    openIt(id);
    // A moment later: the browser's address doesn't follow changes made while the app still starts.
    const timer = setTimeout(() => forgetIt());
    return () => clearTimeout(timer);
  }, [id]);
}
