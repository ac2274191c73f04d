import type { Href as AppHref, RelativePathString } from 'expo-router';

/**
 * Removes the "/business" prefix from a route type: the firm's screens write "/orders" for
 * "/business/orders".
 */
type WithinBusiness<Path> = Path extends `/business${infer Rest}`
  ? Rest extends `/${string}`
    ? Rest
    : `/${Rest}`
  : never;

type PathOf<Route> = Extract<Route, string>;
type ObjectOf<Route> = Route extends { pathname: infer Path }
  ? [WithinBusiness<Path>] extends [never]
    ? never
    : Omit<Route, 'pathname'> & { pathname: WithinBusiness<Path> }
  : never;

type BusinessPath = WithinBusiness<PathOf<AppHref>>;

/** A route that the firm's router accepts. */
export type Href =
  BusinessPath | `/(tabs)${BusinessPath}` | ObjectOf<AppHref> | '/login' | RelativePathString;

/**
 * Adds the "/business" prefix to a route of the firm's half. Relative routes, "/login" and routes
 * that have the prefix stay as they are.
 */
export function businessRoute(target: Href): AppHref {
  if (typeof target === 'string') return withPrefix(target) as AppHref;
  return { ...target, pathname: withPrefix(target.pathname) } as AppHref;
}

/**
 * Checks a route that arrives as a string, such as a notification's. Null if it could lead out of
 * the app. It may still match no screen: the app then opens its start screen.
 */
export const routeFromText = (text: string): Href | null =>
  /^\/(?!\/)/.test(text) ? (text as Href) : null;

function withPrefix(path: string): string {
  if (!path.startsWith('/') || path.startsWith('/business') || path === '/login') return path;
  const rest = path.replace('/(tabs)', '');
  return rest === '/' ? '/business' : `/business${rest}`;
}
