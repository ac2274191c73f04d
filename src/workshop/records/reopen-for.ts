import { router } from 'expo-router';

/**
 * Returns a function that reopens the form of a new order or quote for the same client, which
 * restores its draft. Undefined without a client.
 */
export const reopenFor = (
  pathname: '/taller/trabajos' | '/taller/cotizaciones',
  client: number | null,
): (() => void) | undefined =>
  client === null
    ? undefined
    : () => router.navigate({ pathname, params: { nuevoClienteId: String(client) } });
