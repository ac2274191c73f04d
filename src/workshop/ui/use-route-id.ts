import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/**
 * Opens what a route names by an id, such as `?ordenId=12`. Then the id leaves the route, so that
 * coming back doesn't open it again. What is no id does nothing.
 */
export function useRouteId(name: string, open: (id: number) => void): void {
  const router = useRouter();
  const text = useLocalSearchParams()[name];
  const id = typeof text === 'string' && /^\d+$/.test(text) ? Number(text) : 0;
  const openIt = useEffectEvent(() => open(id));
  const forgetIt = useEffectEvent(() => router.setParams({ [name]: undefined }));
  useEffect(() => {
    if (id < 1) return;
    openIt();
    // A moment later: the browser's address doesn't follow changes made while the app still starts.
    const timer = setTimeout(() => forgetIt());
    return () => clearTimeout(timer);
  }, [id]);
}
