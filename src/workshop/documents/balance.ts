import { sumOf } from '@/core/format/cents';
import { paymentTotals } from '@/workshop/records/payments';
import type { Cobro, Trabajo } from '@/workshop/records/types';

/** What has been paid for an order, and what is still owed. Payments yet to come lower no balance. */
export function balanceOf(price: Trabajo['precio'], payments: Cobro[]) {
  const { collected: paid, pending } = paymentTotals(payments);
  return { paid, owed: Math.max(0, sumOf([price, -paid])), pending };
}
