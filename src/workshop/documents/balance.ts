import type { Cobro } from '@/workshop/records/types';

type Amount = number | string | null | undefined;

/** Amounts may arrive as texts. */
export const amountOf = (value: Amount): number => Number(value ?? 0) || 0;

const sumOf = (payments: Cobro[]) => payments.reduce((sum, { monto }) => sum + amountOf(monto), 0);

/** What has been paid for an order, and what is still owed. Payments yet to come lower no balance. */
export function balanceOf(price: Amount, payments: Cobro[]) {
  const paid = sumOf(payments.filter(({ pagado_en }) => pagado_en));
  return {
    paid,
    owed: Math.max(0, amountOf(price) - paid),
    pending: sumOf(payments.filter(({ pagado_en }) => !pagado_en)),
  };
}
