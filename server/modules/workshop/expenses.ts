/*
 * Serves a workshop's expenses: the sum spent in a requested period, and the records themselves
 * through the shared `ownRecords` routes. The sum and the list both test `fecha` against the same
 * period, so they agree on which expenses count.
 */
import { sumOf } from '@/core/format/cents';
import type { Gasto } from '@/workshop/records/types';

import { askedPeriod, isWithin } from './period';
import { checkFields, isBlank, isDay } from '../../answers';
import type { Books } from '../../books';
import { ownRecords, ownRows, type Sent } from '../../own-records';
import type { Api } from '../../types';

export const seed = ({ expenses }: Books) => expenses;

function toStore({ concepto, monto, fecha }: Sent): Omit<Gasto, 'id'> {
  // The negated comparison also rejects a `monto` that `Number` turns into NaN, which a plain `<=
  // 0` would let through.
  checkFields({
    concepto: isBlank(concepto) && 'Escribe el concepto.',
    monto: !(Number(monto) > 0) && 'Escribe el monto.',
    fecha: !isDay(fecha) && 'Revisa la fecha.',
  });
  return { concepto, monto: Number(monto), fecha };
}

export function paths(api: Api) {
  api.get('/taller/gastos/resumen', (c) => {
    const period = askedPeriod(c);
    const rows = ownRows(c, c.get('world').expenses).filter(({ fecha }) => isWithin(period, fecha));
    return c.json({ data: { gastado: sumOf(rows.map(({ monto }) => monto)) } });
  });

  ownRecords<Gasto>(api, '/taller/gastos', {
    rows: ({ expenses }) => expenses,
    toStore,
    listed: ({ fecha }, c) => isWithin(askedPeriod(c), fecha),
  });
}
