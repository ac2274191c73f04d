import { periodStart, sumOf } from './period';
import { checkFields, isBlank, isDay } from '../../answers';
import type { Books } from '../../books';
import type { Expense } from '../../books/spending';
import { ownRecords, ownRows, type Sent } from '../../own-records';
import type { Api } from '../../types';

export const seed = ({ expenses }: Books) => expenses;

function toStore({ concepto, monto, fecha }: Sent): Omit<Expense, 'id'> {
  checkFields({
    concepto: isBlank(concepto) && 'Escribe el concepto.',
    monto: !(Number(monto) > 0) && 'Escribe el monto.',
    fecha: !isDay(fecha) && 'Revisa la fecha.',
  });
  return { concepto, monto: Number(monto), fecha };
}

export function paths(api: Api) {
  api.get('/taller/gastos/resumen', (c) => {
    const desde = periodStart(c) ?? '';
    const rows = ownRows(c, c.get('world').expenses).filter(({ fecha }) => fecha >= desde);
    return c.json({ data: { gastado: sumOf(rows) } });
  });

  ownRecords<Expense>(api, '/taller/gastos', {
    rows: ({ expenses }) => expenses,
    toStore,
    listed: ({ fecha }, c) => fecha >= (periodStart(c) ?? ''),
  });
}
