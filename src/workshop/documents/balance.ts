import { sumOf } from '@/core/format/cents';
import { paymentTotals } from '@/workshop/records/payments';
import type { Cobro, Trabajo } from '@/workshop/records/types';

/**
 * The paid, owed and pending amounts of an order. Pending payments don't reduce the owed amount.
 */
export function balanceOf(price: Trabajo['precio'], payments: Cobro[]) {
  const { collected: paid, pending } = paymentTotals(payments);
  return { paid, owed: Math.max(0, sumOf([price, -paid])), pending };
}
