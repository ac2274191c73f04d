import type { Trabajo } from '@/workshop/records/types';

import { clientWords } from './client-words';
import { isOwnClient } from './clients';
import { checkFields, isBlank, isDay } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, type Sent } from '../../own-records';
import type { Api, Ctx } from '../../types';

export const seed = ({ jobs }: Books) => jobs;

const STATES = ['en_proceso', 'terminado', 'entregado', 'cancelado'];

function toStore(sent: Sent, c: Ctx): Omit<Trabajo, 'id'> {
  const { cliente_id = null, cotizacion_id = null, titulo, descripcion = null } = sent;
  const { estado = 'en_proceso', precio = 0, fecha_entrega = null } = sent;
  checkFields({
    cliente_id: !isOwnClient(c, cliente_id) && 'Elige uno de tus clientes.',
    titulo: isBlank(titulo) && 'Escribe qué trabajo es.',
    estado: !STATES.includes(estado) && 'Elige un estado.',
    precio: !(typeof precio === 'number' && precio >= 0) && 'Escribe el precio con números.',
    fecha_entrega:
      fecha_entrega !== null && !isDay(fecha_entrega) && 'Escribe la fecha así: 2026-09-30.',
  });
  return { cliente_id, cotizacion_id, titulo, descripcion, estado, precio, fecha_entrega };
}

export function paths(api: Api) {
  ownRecords<Trabajo>(api, '/taller/trabajos', {
    rows: ({ jobs }) => jobs,
    toStore,
    readAlone: true,
    listed: ({ estado }, c) => [undefined, estado].includes(c.req.query('estado')),
    words: ({ id, titulo, descripcion, cliente_id }, world) => [
      id,
      titulo,
      descripcion,
      ...clientWords(world, cliente_id),
    ],
    removed: ({ payments }, id) => {
      for (const payment of payments) if (payment.trabajo_id === id) payment.trabajo_id = null;
    },
  });
}
