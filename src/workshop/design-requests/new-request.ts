import type { NuevoPedidoDiseno } from '@/workshop/records/design-request';
import type { TipoDiseno } from '@/workshop/records/types';

export const MOST_PHOTOS = 8;

/** The fields of the form for a design request. */
type NewRequest = {
  pieza: string;
  tipo: TipoDiseno;
  alto: string;
  ancho: string;
  profundo: string;
  unidad: 'cm' | 'in';
  notas: string;
  /** The URIs of photos on this device. */
  fotos: string[];
};

export const NEW_REQUEST: NewRequest = {
  pieza: '',
  tipo: 'ambos',
  alto: '',
  ancho: '',
  profundo: '',
  unidad: 'cm',
  notas: '',
  fotos: [],
};

export const KINDS = [
  { valor: 'ambos', texto: '3D + CNC' },
  { valor: 'modelo_3d', texto: 'Sólo 3D' },
  { valor: 'archivos_cnc', texto: 'Sólo CNC' },
] as const;

export const UNITS = [
  { valor: 'cm', texto: 'cm' },
  { valor: 'in', texto: 'pulgadas' },
] as const;

/** The request body for the form. */
export function requestBody(request: NewRequest): NuevoPedidoDiseno {
  const { pieza, tipo, alto, ancho, profundo, unidad, notas, fotos } = request;
  return {
    pieza: pieza.trim(),
    tipo,
    notas: notas.trim(),
    medidas: { alto, ancho, profundo, unidad },
    fotos,
  };
}
