import { useNavigationContainerRef } from 'expo-router';
import { useCallback } from 'react';

/** Opens a screen as the only one: nothing that lay open before can be gone back to. */
export function useStartOver(): (screen: string) => void {
  const container = useNavigationContainerRef();
  return useCallback(
    (name) =>
      container.dispatch({
        type: 'RESET',
        // The app's own stack stands in a single route of the router's.
        target: container.getRootState().routes[0]?.state?.key,
        payload: { index: 0, routes: [{ name }] },
      }),
    [container],
  );
}
