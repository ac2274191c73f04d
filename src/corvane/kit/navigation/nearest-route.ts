import { routeFromText, type Href } from './business-route';

/**
 * Resolves a route that arrives as a string: to itself if a screen matches, else to the list that
 * its record belongs to, else to null. `screens` are the names of the area's screens, such as
 * "orders/[id]".
 */
export function nearestRoute(text: string, screens: readonly string[]): Href | null {
  const address = text.replace('/(tabs)', '').replace(/\?.*$/, '');
  const segments = address.split('/').filter(Boolean);
  const isScreen = (path: string[]) => screens.some((screen) => answers(screen, path));
  if (isScreen(segments)) return routeFromText(text);
  const list = segments.slice(0, -1);
  return list.length > 0 && isScreen(list) ? routeFromText(`/${list.join('/')}`) : null;
}

function answers(screen: string, path: string[]): boolean {
  const parts = screen.split('/').filter((part) => part !== 'index');
  return (
    parts.length === path.length &&
    parts.every((part, i) => part === path[i] || /^\[[^.]+\]$/.test(part))
  );
}
