import { router } from 'expo-router';

/** The way back to what was begun for a client: each has a form of their own. */
export const reopenFor = (
  pathname: '/taller/trabajos' | '/taller/cotizaciones',
  client: number | null,
): (() => void) | undefined =>
  client === null
    ? undefined
    : () => router.navigate({ pathname, params: { nuevoClienteId: String(client) } });
