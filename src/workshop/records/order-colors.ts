const GREEN = { texto: '#15803D', fondo: '#DCFCE7' };
const RED = { texto: '#B91C1C', fondo: '#FEE2E2' };
const BLUE = { texto: '#1D4ED8', fondo: '#DBEAFE' };

/** The colours of the label for a received payment. */
export const PAID_COLORS = GREEN;

/** The colours of an order's status, the same in every theme. */
export function colorEstadoOrden(estado: string): { texto: string; fondo: string } {
  if (estado === 'terminado' || estado === 'entregado') return GREEN;
  return estado === 'cancelado' ? RED : BLUE;
}
