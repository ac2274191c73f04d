import type { Cobro } from './types';

/** What a payment was for and how it was made, as far as that is known. */
export const paymentDetail = ({ notas, metodo }: Cobro): string =>
  [notas, metodo].filter(Boolean).join(' · ');

export const paymentDay = ({ pagado_en }: Cobro) => pagado_en?.slice(0, 10);
