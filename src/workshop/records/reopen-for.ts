import { router } from 'expo-router';

/**
 * The `reopen` option for the form of a new order or quote: opens the form for the same client,
 * whose draft it finds again. Undefined without a client.
 */
export const reopenFor = (
  pathname: '/taller/trabajos' | '/taller/cotizaciones',
  client: number | null,
): (() => void) | undefined =>
  client === null
    ? undefined
    : () => router.navigate({ pathname, params: { nuevoClienteId: String(client) } });
