import type { Href } from 'expo-router';

/** Screens of the own workshop. The tab "/taller" itself is not one of them. */
export const isOfTheWorkshop = (route: string) => route.startsWith('/taller/');

/** The start page of the own workshop, or the way there while its id isn't known. */
export const workshopHome = (workshop: number | null | undefined): Href =>
  workshop ? { pathname: '/negocio/[id]', params: { id: workshop } } : '/(tabs)/taller';

/** Where the back control of a screen leads, or "atras" for the screen below it. */
export function backRoute(
  route: string,
  workshop: number | null | undefined,
  screenBelow: boolean,
): Href | 'atras' {
  if (isOfTheWorkshop(route)) return workshopHome(workshop);
  if (screenBelow) return 'atras';
  // The firm's staff have some of these screens in their own area.
  if (route.startsWith('/business/')) return '/business';
  if (route.startsWith('/post/')) return '/';
  if (route.startsWith('/mensajes/')) return '/(tabs)/mensajes';
  if (route.startsWith('/cuenta/')) return '/(tabs)/cuenta';
  return '/(tabs)/taller';
}
