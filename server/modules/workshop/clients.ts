/*
 * Serves a workshop's clients through the shared record routes and checks that each has a name.
 * The first phone and email are also stored as single fields, and deleting a client releases the
 * records that refer to it.
 */
import type { Cliente } from '@/workshop/records/types';

import { checkFields, isBlank } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, ownRows, type Sent } from '../../own-records';
import type { Api, Ctx } from '../../types';

export const seed = ({ clients }: Books) => clients;

/** Whether a record may refer to the client: the id is null or belongs to the user's workshop. */
export const isOwnClient = (c: Ctx, id: number | null) =>
  id === null || ownRows(c, c.get('world').clients).some((client) => client.id === id);

function toStore(sent: Sent): Omit<Cliente, 'id'> {
  const { nombre, empresa = null, direccion = null, telefonos = [], emails = [] } = sent;
  checkFields({ nombre: isBlank(nombre) && 'Escribe el nombre del cliente.' });
  // The first entry becomes the main phone, and an empty list gives null; the email works the same
  // way.
  const [telefono = null] = telefonos;
  const [email = null] = emails;
  return { nombre, empresa, direccion, telefonos, emails, telefono, email };
}

export function paths(api: Api) {
  ownRecords<Cliente>(api, '/taller/clientes', {
    rows: ({ clients }) => clients,
    toStore,
    readAlone: true,
    // Quotes and jobs outlive their client. Their reference is set to null, so none of them points
    // to an id that is gone.
    removed: ({ quotes, jobs }, id) => {
      for (const row of [...quotes, ...jobs]) if (row.cliente_id === id) row.cliente_id = null;
    },
  });
}
