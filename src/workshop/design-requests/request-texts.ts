import { ETIQUETA_TIPO } from '@/workshop/records/labels';
import type { PedidoDiseno } from '@/workshop/records/types';

/** "3D + CNC · 90×? cm · 3 archivos": what there is to say of a request in one line. */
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
