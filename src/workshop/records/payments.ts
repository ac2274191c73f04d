import { sumOf } from '@/core/format/cents';

import type { Cobro } from './types';

/** What a payment was for and how it was made, as far as that is known. */
export const paymentDetail = ({ notas, metodo }: Cobro): string =>
  [notas, metodo].filter(Boolean).join(' · ');

export const paymentDay = ({ pagado_en }: Cobro) => pagado_en?.slice(0, 10);

/** The total of the received payments, and that of the pending ones. */
export function paymentTotals(payments: Cobro[]) {
  const total = (some: Cobro[]) => sumOf(some.map(({ monto }) => monto));
  return {
    collected: total(payments.filter(({ pagado_en }) => pagado_en)),
    pending: total(payments.filter(({ pagado_en }) => !pagado_en)),
  };
}
