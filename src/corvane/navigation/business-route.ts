import type { Href } from 'expo-router';

/** Where a route of the firm's half lives: below "/business", unless it is there or outside. */
export function businessRoute(target: Href): Href {
  if (typeof target === 'string') return withPrefix(target);
  return { ...target, pathname: withPrefix(target.pathname) };
}

function withPrefix(path: string): string {
  if (!path.startsWith('/') || path.startsWith('/business') || path === '/login') return path;
  const rest = path.replace('/(tabs)', '');
  return rest === '/' ? '/business' : `/business${rest}`;
}
