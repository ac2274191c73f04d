import type { World } from '../../types';

/** The client's name and company, so that searching for a client also finds their records. */
export function clientWords({ clients }: World, id: number | null) {
  const client = clients.find((one) => one.id === id);
  return client ? [client.nombre, client.empresa] : [];
}
