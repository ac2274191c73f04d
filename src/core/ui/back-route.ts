import type { Href } from 'expo-router';

/** Screens of the own workshop. The tab "/taller" itself is not one of them. */
export const isOfTheWorkshop = (route: string) => route.startsWith('/taller/');

/** Where the back control of a screen leads, or "atras" for the screen below it. */
export function backRoute(
  route: string,
  workshop: number | null | undefined,
  screenBelow: boolean,
): Href | 'atras' {
  if (isOfTheWorkshop(route)) {
    return workshop ? { pathname: '/negocio/[id]', params: { id: workshop } } : '/(tabs)/taller';
  }
  if (screenBelow) return 'atras';
  if (route.startsWith('/mensajes/')) return '/(tabs)/mensajes';
  if (route.startsWith('/cuenta/')) return '/(tabs)/cuenta';
  return '/(tabs)/taller';
}
