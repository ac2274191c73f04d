import { useRouter as usePlatformRouter, type ImperativeRouter } from 'expo-router';
import { useMemo } from 'react';

import { businessRoute, routeFromText, type Href } from './business-route';

type Rewritten = 'push' | 'replace' | 'navigate' | 'dismissTo';
type Options = Parameters<ImperativeRouter['push']>[1];
type BusinessRouter = Omit<ImperativeRouter, Rewritten> &
  Record<Rewritten, (target: Href, options?: Options) => void>;

/**
 * Routing for the firm's half, to import instead of `expo-router`. Screens leave out the
 * "/business" prefix of their routes: `push`, `replace`, `navigate` and `dismissTo` add it. `Link`
 * and `Redirect` don't, so they need the whole route.
 */
export * from 'expo-router';
export { businessRoute, routeFromText, type Href };

export function useRouter(): BusinessRouter {
  const platform = usePlatformRouter();
  // Memoised, because effects depend on the router.
  return useMemo(
    () => ({
      ...platform,
      push: (target, options) => platform.push(businessRoute(target), options),
      replace: (target, options) => platform.replace(businessRoute(target), options),
      navigate: (target, options) => platform.navigate(businessRoute(target), options),
      dismissTo: (target, options) => platform.dismissTo(businessRoute(target), options),
    }),
    [platform],
  );
}
