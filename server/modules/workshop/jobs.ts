/*
 * Serves a workshop's jobs and keeps their payments in step with them. `toStore` checks and
 * completes what was sent, and `ownRecords` is given `bill` for stored jobs and a clean-up for
 * removed ones. Both of these work directly on the world's `payments`, the same rows that the
 * payment totals are summed from.
 */
import { isSame } from '@/core/api/same-record';
import { cents, sumOf } from '@/core/format/cents';
import type { Trabajo } from '@/workshop/records/types';

import { clientWords } from './client-words';
import { isOwnClient } from './clients';
import { checkFields, isBlank, isDay, nextId, remove } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, todayAt, type Sent } from '../../own-records';
import type { Api, Ctx, Own, World } from '../../types';

export const seed = ({ jobs }: Books) => jobs;

const STATES = ['en_proceso', 'terminado', 'entregado', 'cancelado'];

/**
 * Fields that weren't sent get defaults, so a title is enough for a new job. The price has to
 * arrive as a number: the text "100" is refused, and so is NaN.
 */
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

/**
 * Updates a job's payments when its status changes: the balance is billed when the job is finished,
 * and marked as paid at delivery. Cancelling the job removes what is unpaid.
 */
function bill(world: World, job: Own<Trabajo>, before?: Trabajo) {
  const { id: trabajo_id, taller, titulo, precio, estado } = job;
  // Saving a job without a new status leaves its payments alone, even if the price has changed. A
  // new job has no `before`, so it is billed according to its first status.
  if (estado === before?.estado) return;
  const { payments } = world;
  const own = payments.filter((payment) => payment.trabajo_id === trabajo_id);
  const atDelivery = { metodo: 'efectivo', pagado_en: todayAt(world, taller) };
  if (before?.estado === 'entregado' && estado !== 'cancelado') {
    // Undoing a delivery also undoes the payment that was recorded with it.
    own
      .filter((payment) => isSame(payment, atDelivery))
      .forEach((payment) => Object.assign(payment, { metodo: null, pagado_en: null }));
  }
  if (estado === 'en_proceso') return;
  // Subtracting in cents avoids fractions that can't be represented exactly: a price of 100.5 with
  // 30 already recorded gives (10050 - 3000) / 100 = 70.5. Pending payments count too, so a
  // finished job that is then delivered has a balance of 0 and isn't billed twice.
  const monto = (cents(precio) - cents(sumOf(own.map((payment) => payment.monto)))) / 100;
  if (monto > 0 && estado !== 'cancelado') {
    const about = { notas: `Liquidación: ${titulo}`, metodo: null, pagado_en: null };
    const balance = { id: nextId(payments), taller, trabajo_id, monto, ...about };
    payments.unshift(balance);
    // A job that goes straight to delivery needs its new balance in `own` as well, or the loop
    // below wouldn't mark it as paid.
    own.push(balance);
  }
  for (const payment of own.filter(({ pagado_en }) => !pagado_en)) {
    if (estado === 'cancelado') remove(payments, payment);
    if (estado === 'entregado') Object.assign(payment, atDelivery);
  }
}

export function paths(api: Api) {
  ownRecords<Trabajo>(api, '/taller/trabajos', {
    rows: ({ jobs }) => jobs,
    toStore,
    readAlone: true,
    stored: bill,
    listed: ({ estado }, c) => [undefined, estado].includes(c.req.query('estado')),
    words: ({ id, titulo, descripcion, cliente_id }, world) => [
      id,
      titulo,
      descripcion,
      ...clientWords(world, cliente_id),
    ],
    removed: ({ payments }, id) => {
      // Collected money stays in the totals without its job, while pending payments disappear.
      // `filter` returns a new array, so removing rows during the loop skips none.
      for (const payment of payments.filter(({ trabajo_id }) => trabajo_id === id)) {
        if (payment.pagado_en) payment.trabajo_id = null;
        else remove(payments, payment);
      }
    },
  });
}
