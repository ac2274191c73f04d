import type { Cotizacion, Trabajo } from '@/workshop/records/types';

export type Documento = { tipo: 'cotizacion'; dato: Cotizacion } | { tipo: 'orden'; dato: Trabajo };

type Props = {
  documento: Documento;
  onVolver: () => void;
  /** Offers to edit a quote that isn't accepted yet. */
  onEditar?: (cotizacion: Cotizacion) => void;
};

/** A quote or an order in full, in place of the list or the profile that it was opened from. */
export function PerfilDocumento(_: Props) {
  return null;
}
