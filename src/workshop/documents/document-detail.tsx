import type { Cotizacion, Trabajo } from '@/workshop/records/types';

import { OrderDetail } from './order-detail';
import { QuoteDetail } from './quote-detail';

export type Documento = { tipo: 'cotizacion'; dato: Cotizacion } | { tipo: 'orden'; dato: Trabajo };

type Props = {
  documento: Documento;
  onVolver: () => void;
  /** Called to edit a quote. Without it, quotes have no edit button. */
  onEditar?: (cotizacion: Cotizacion) => void;
};

/** A quote or an order in full. Covers the list or profile from which it was opened. */
export function PerfilDocumento({ documento, onVolver, onEditar }: Props) {
  const { tipo, dato } = documento;
  return tipo === 'orden' ? (
    <OrderDetail key={dato.id} given={dato} onBack={onVolver} />
  ) : (
    <QuoteDetail key={dato.id} given={dato} onBack={onVolver} onEdit={onEditar} />
  );
}
