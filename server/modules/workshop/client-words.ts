import type { World } from '../../types';

/** What a search for a client finds in a record that belongs to one. */
export function clientWords({ clients }: World, id: number | null) {
  const client = clients.find((one) => one.id === id);
  return client ? [client.nombre, client.empresa] : [];
}
