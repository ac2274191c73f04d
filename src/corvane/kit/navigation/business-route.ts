import type { Href as AppHref, RelativePathString } from 'expo-router';

/** A route of the app as the firm's screens write it: "/business/orders" is their "/orders". */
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

/** What the business router opens. */
export type Href =
  BusinessPath | `/(tabs)${BusinessPath}` | ObjectOf<AppHref> | '/login' | RelativePathString;

/** Where a route of the firm's half lives: below "/business", unless it is there or outside. */
export function businessRoute(target: Href): AppHref {
  if (typeof target === 'string') return withPrefix(target) as AppHref;
  return { ...target, pathname: withPrefix(target.pathname) } as AppHref;
}

/**
 * Checks a route that arrives as a string, such as a notification's: null unless it stays inside
 * the app. A route that matches no screen opens the first screen.
 */
export const routeFromText = (text: string): Href | null =>
  /^\/(?!\/)/.test(text) ? (text as Href) : null;

function withPrefix(path: string): string {
  if (!path.startsWith('/') || path.startsWith('/business') || path === '/login') return path;
  const rest = path.replace('/(tabs)', '');
  return rest === '/' ? '/business' : `/business${rest}`;
}
