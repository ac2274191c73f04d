import { ETIQUETA_TIPO } from '@/workshop/records/labels';
import type { PedidoDiseno } from '@/workshop/records/types';

/** Summarises a design request in one line, such as "3D + CNC · 90×? cm · 3 archivos". */
export function requestLine({ tipo, medidas, entregables }: PedidoDiseno): string {
  const { alto, ancho, unidad } = medidas ?? {};
  const files = entregables?.length;
  const parts = [
    ETIQUETA_TIPO[tipo],
    (isGiven(alto) || isGiven(ancho)) &&
      `${isGiven(alto) ? alto : '?'}×${isGiven(ancho) ? ancho : '?'} ${unidad ?? ''}`.trim(),
    !!files && (files === 1 ? '1 archivo' : `${files} archivos`),
  ];
  return parts.filter(Boolean).join(' · ');
}

const isGiven = (measure: unknown) => measure != null && measure !== '';

/** The title and message shown when a request is tapped: the delivered files, or else its notes. */
export function requestNews({ pieza, notas, entregables }: PedidoDiseno): [string, string] {
  if (!entregables?.length) return [pieza, notas || 'Todavía no hay archivos entregados.'];
  return ['Archivos entregados', entregables.map(({ nombre }) => `• ${nombre}`).join('\n')];
}
