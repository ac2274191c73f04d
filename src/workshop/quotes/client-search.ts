import type { Cliente } from '@/workshop/records/types';

type SearchableClient = { client: Cliente; text: string };

/** Adds to each client the text that the search looks through, in lower case. */
export const searchable = (clients: Cliente[]): SearchableClient[] =>
  clients.map((client) => {
    const { nombre, empresa, telefono, email, telefonos, emails } = client;
    const texts = [nombre, empresa, telefono, email, ...(telefonos ?? []), ...(emails ?? [])];
    return { client, text: texts.join('\n').toLocaleLowerCase() };
  });

export function matchingClients(clients: SearchableClient[], search: string): Cliente[] {
  const wanted = search.trim().toLocaleLowerCase();
  return clients.filter(({ text }) => text.includes(wanted)).map(({ client }) => client);
}
