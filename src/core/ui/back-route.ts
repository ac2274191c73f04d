import type { Href } from 'expo-router';

/** Screens of the own workshop. The tab "/taller" itself is not one of them. */
export const esDelTaller = (ruta: string) => ruta.startsWith('/taller/');

/** Where the back control of a screen leads, or "atras" for the screen below it. */
export function rutaDeVuelta(
  ruta: string,
  taller: number | null | undefined,
  hayPantallaDebajo: boolean,
): Href | 'atras' {
  if (esDelTaller(ruta)) {
    return taller ? { pathname: '/negocio/[id]', params: { id: taller } } : '/(tabs)/taller';
  }
  if (hayPantallaDebajo) return 'atras';
  if (ruta.startsWith('/mensajes/')) return '/(tabs)/mensajes';
  if (ruta.startsWith('/cuenta/')) return '/(tabs)/cuenta';
  return '/(tabs)/taller';
}
