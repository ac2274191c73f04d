import { toDateKey } from '@/core/dates/day-key';
import { readNumber } from '@/core/format/read-number';
import { gastos } from '@/workshop/records/resources';
import type { Gasto } from '@/workshop/records/types';

import type { Period } from './movements';

/** The initial values of the form for an income or an expense, as texts. */
export const movementForm = (expense?: Gasto) => ({
  concepto: expense?.concepto ?? '',
  monto: String(expense?.monto ?? ''),
  fecha: expense?.fecha?.slice(0, 10) ?? toDateKey(new Date()),
});

export const movementBody = ({ concepto, monto, fecha }: ReturnType<typeof movementForm>) => ({
  concepto: concepto.trim(),
  monto: readNumber(monto) ?? 0,
  fecha,
});

/**
 * No endpoint returns a single expense, so this searches its period, then all expenses in case its
 * date was changed.
 */
export const expenseRecord = (id: number, period: Period) => {
  const findIn = async (some?: Period) =>
    (await gastos.listar(some)).find((expense) => expense.id === id);
  return gastos.record(
    id,
    movementForm,
    movementBody,
    async () => (await findIn(period)) ?? findIn(),
  );
};
