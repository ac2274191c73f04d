/*
 * Serves a workshop's payments and their totals, split into pending and collected. Everything
 * depends on `pagado_en`: it decides a payment's status, and it is the date compared with the
 * requested period. The client of a payment is found through its job.
 */
import { sumOf } from '@/core/format/cents';
import type { Cobro } from '@/workshop/records/types';

import { clientWords } from './client-words';
import { askedPeriod, isWithin } from './period';
import { checkFields, isDay } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, ownRows, type Sent } from '../../own-records';
import type { Api } from '../../types';

export const seed = ({ payments }: Books) => payments;

function toStore(sent: Sent): Omit<Cobro, 'id'> {
  const { trabajo_id = null, monto, notas = null, metodo = null, pagado_en = null } = sent;
  // Only the first ten characters of `pagado_en` have to be a day, so a value with a time, such as
  // "2026-03-10 14:00:00", is accepted too.
  checkFields({
    monto: !(Number(monto) > 0) && 'Escribe el monto.',
    pagado_en: pagado_en !== null && !isDay(String(pagado_en).slice(0, 10)) && 'Revisa la fecha.',
  });
  return { trabajo_id, monto: Number(monto), notas, metodo, pagado_en };
}

/** A payment's status isn't stored: with a date of payment it is collected, otherwise pending. */
const stateOf = ({ pagado_en }: Cobro) => (pagado_en ? 'cobrado' : 'pendiente');

export function paths(api: Api) {
  api.get('/taller/cobros/resumen', (c) => {
    const rows = ownRows(c, c.get('world').payments);
    const period = askedPeriod(c);
    const pending = rows.filter(({ pagado_en }) => !pagado_en);
    // `isWithin` accepts a missing date when no period is requested, so without the first
    // condition pending payments would also count as collected.
    const collected = rows.filter(({ pagado_en }) => pagado_en && isWithin(period, pagado_en));
    return c.json({
      data: {
        // Pending payments have no date yet, so they count in every period.
        pendiente: sumOf(pending.map(({ monto }) => monto)),
        cobrado: sumOf(collected.map(({ monto }) => monto)),
        desde: period?.desde ?? null,
        hasta: period?.hasta ?? null,
      },
    });
  });

  ownRecords<Cobro>(api, '/taller/cobros', {
    rows: ({ payments }) => payments,
    toStore,
    // Without `estado` in the query, `undefined` matches and both statuses are listed. Once a
    // period is requested, payments without a date drop out.
    listed: (row, c) =>
      [undefined, stateOf(row)].includes(c.req.query('estado')) &&
      isWithin(askedPeriod(c), row.pagado_en),
    words: ({ notas, metodo, trabajo_id }, world) => {
      const job = world.jobs.find(({ id }) => id === trabajo_id);
      return [notas, metodo, ...clientWords(world, job?.cliente_id ?? null)];
    },
  });
}
