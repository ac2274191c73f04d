import type { Cotizacion, Trabajo } from '@/workshop/records/types';

import { OrderDetail } from './order-detail';
import { QuoteDetail } from './quote-detail';

export type Documento = { tipo: 'cotizacion'; dato: Cotizacion } | { tipo: 'orden'; dato: Trabajo };

type Props = {
  documento: Documento;
  onVolver: () => void;
  /** Offers to edit a quote that isn't accepted yet. */
  onEditar?: (cotizacion: Cotizacion) => void;
};

/** A quote or an order in full, in place of the list or the profile that it was opened from. */
export function PerfilDocumento({ documento, onVolver, onEditar }: Props) {
  const { tipo, dato } = documento;
  return tipo === 'orden' ? (
    <OrderDetail key={dato.id} given={dato} onBack={onVolver} />
  ) : (
    <QuoteDetail key={dato.id} given={dato} onBack={onVolver} onEdit={onEditar} />
  );
}
