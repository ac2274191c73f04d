import { quoteTotal } from '@/workshop/records/quote-total';
import type { Cotizacion, PartidaDeCotizacion } from '@/workshop/records/types';

import { clientWords } from './client-words';
import { isOwnClient } from './clients';
import { checkFields, isBlank, refuse } from '../../answers';
import type { Books } from '../../books';
import { day } from '../../clock';
import { ownRecords, type Sent } from '../../own-records';
import type { Api, Ctx } from '../../types';

export const seed = ({ quotes }: Books) => quotes;

const isWhole = ({ descripcion, cantidad, precio }: PartidaDeCotizacion) =>
  !isBlank(descripcion) && cantidad > 0 && Number.isFinite(precio);

function toStore(sent: Sent, c: Ctx): Omit<Cotizacion, 'id'> {
  const { cliente_id = null, titulo, notas = null } = sent;
  // An accepted quote can't be changed, because its job and its advance invoice are based on it.
  if (sent.estado === 'aceptada') refuse(422, 'La cotización ya fue aceptada.');
  const items: PartidaDeCotizacion[] = sent.items ?? [];
  checkFields({
    cliente_id: !isOwnClient(c, cliente_id) && 'Elige uno de tus clientes.',
    titulo: isBlank(titulo) && 'Escribe un título.',
    items:
      // Discounts are items with a negative price, but the total can't be negative.
      !(items.length && items.every(isWhole) && quoteTotal(items) >= 0) &&
      'Cada línea necesita descripción, cantidad y precio.',
  });
  return {
    cliente_id,
    titulo,
    notas,
    items,
    total: quoteTotal(items),
    estado: sent.estado ?? 'borrador',
    // Saving an expired quote makes it valid for another 30 days.
    valida_hasta: sent.valida_hasta >= day() ? sent.valida_hasta : day(30),
  };
}

export function paths(api: Api) {
  ownRecords<Cotizacion>(api, '/taller/cotizaciones', {
    rows: ({ quotes }) => quotes,
    toStore,
    readAlone: true,
    listed: ({ estado }, c) => [undefined, estado].includes(c.req.query('estado')),
    words: ({ titulo, notas, cliente_id }, world) => [
      titulo,
      notas,
      ...clientWords(world, cliente_id),
    ],
    removed: ({ jobs }, id) => {
      for (const job of jobs) if (job.cotizacion_id === id) job.cotizacion_id = null;
    },
  });
}
