import { useRouter as usePlatformRouter, type ImperativeRouter } from 'expo-router';
import { useMemo } from 'react';

import { businessRoute, routeFromText, type Href } from './business-route';

type Rewritten = 'push' | 'replace' | 'navigate' | 'dismissTo';
type Options = Parameters<ImperativeRouter['push']>[1];
type BusinessRouter = Omit<ImperativeRouter, Rewritten> &
  Record<Rewritten, (target: Href, options?: Options) => void>;

/**
 * The one door to routing for the firm's half. Its screens write their routes as if the area sat
 * at the root of the app; `push`, `replace`, `navigate` and `dismissTo` put "/business" in front.
 * Links and redirects are the platform's own and are not rewritten.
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
