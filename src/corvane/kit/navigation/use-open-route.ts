import { useNavigation } from 'expo-router';

import { nearestRoute } from './nearest-route';
import { useRouter } from './router';

/**
 * Opens a route that arrives as a string, such as a notification's. If no screen matches, opens the
 * list that its record belongs to.
 */
export function useOpenRoute(): (text: string) => void {
  const router = useRouter();
  const area = useNavigation();
  return (text) => {
    const route = nearestRoute(text, area.getState()?.routeNames ?? []);
    if (route) router.push(route);
  };
}
