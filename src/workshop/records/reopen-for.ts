import { router } from 'expo-router';

/** A form's `reopen` for a new order or quote of a client: each client has a draft of their own. */
export const reopenFor = (
  pathname: '/taller/trabajos' | '/taller/cotizaciones',
  client: number | null,
): (() => void) | undefined =>
  client === null
    ? undefined
    : () => router.navigate({ pathname, params: { nuevoClienteId: String(client) } });
