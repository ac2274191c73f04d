import type { Cobro } from './types';

/** What a payment was for, how it was made and on which day, as far as that is known. */
export const paymentLine = ({ notas, metodo, pagado_en }: Cobro): string =>
  [notas, metodo, pagado_en?.slice(0, 10)].filter(Boolean).join(' · ');
