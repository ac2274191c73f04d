import type { Href } from 'expo-router';

/** Whether a route belongs to the user's own workshop. The tab "/taller" doesn't count. */
export const isOfTheWorkshop = (route: string) => route.startsWith('/taller/');

/**
 * The route of the workshop's start page, or of the tab that opens it while the workshop's id is
 * unknown.
 */
export const workshopHome = (workshop: number | null | undefined): Href =>
  workshop ? { pathname: '/negocio/[id]', params: { id: workshop } } : '/(tabs)/taller';

/** The route that a screen's Back button opens, or "atras" to return to the previous screen. */
export function backRoute(
  route: string,
  workshop: number | null | undefined,
  screenBelow: boolean,
): Href | 'atras' {
  if (isOfTheWorkshop(route)) return workshopHome(workshop);
  if (screenBelow) return 'atras';
  // Some of these screens also exist in the firm's area, where Back leads to its start page.
  if (route.startsWith('/business/')) return '/business';
  if (route.startsWith('/post/')) return '/';
  if (route.startsWith('/mensajes/')) return '/(tabs)/mensajes';
  if (route.startsWith('/cuenta/')) return '/(tabs)/cuenta';
  return '/(tabs)/taller';
}
