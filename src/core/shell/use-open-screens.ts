import { useNavigationContainerRef } from 'expo-router';
import { useCallback } from 'react';

type Screen = { name: string };

/**
 * Changes which screens lie open, from the lowest to the one in front. For the few moves that must
 * also take away what lies below; all others go through the router.
 */
export function useOpenScreens() {
  const container = useNavigationContainerRef();
  return useCallback(
    (choose: (open: Screen[]) => Screen[]) => {
      const stack = container.getRootState().routes[0]?.state;
      const routes = choose((stack?.routes ?? []) as Screen[]);
      container.dispatch({
        type: 'RESET',
        target: stack?.key,
        payload: { ...stack, routes, index: routes.length - 1 },
      });
    },
    [container],
  );
}
