import { useNavigation } from 'expo-router';

import { nearestRoute } from './nearest-route';
import { useRouter } from './router';

/** Opens a route that arrives as text, as near as the area has a screen for it. */
export function useOpenRoute(): (text: string) => void {
  const router = useRouter();
  const area = useNavigation();
  return (text) => {
    const route = nearestRoute(text, area.getState()?.routeNames ?? []);
    if (route) router.push(route);
  };
}
