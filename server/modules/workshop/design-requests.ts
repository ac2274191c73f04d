import type { PedidoDiseno } from '@/workshop/records/types';

import { checkFields, isBlank } from '../../answers';
import { taller } from '../../books/sales';
import { ownRecords, type Sent } from '../../own-records';
import type { Api, Own } from '../../types';

const SAMPLES: Pick<PedidoDiseno, 'pieza' | 'tipo' | 'estado' | 'notas'>[] = [
  {
    pieza: 'Silla de comedor curva',
    tipo: 'modelo_3d',
    estado: 'entregado',
    notas: 'El respaldo sigue la forma de la foto.',
  },
  { pieza: 'Cabecera con paneles', tipo: 'archivos_cnc', estado: 'en_proceso' },
  { pieza: 'Banca en L para cafetería', tipo: 'ambos', estado: 'pendiente' },
];

export const seed = () =>
  SAMPLES.map((sample, i): Own<PedidoDiseno> => ({
    id: 701 + i,
    taller,
    ...sample,
    medidas: { alto: 90 + i * 10, ancho: 45, profundo: 50, unidad: 'cm' },
    entregables: i ? [] : [{ nombre: 'silla-curva.glb' }, { nombre: 'planos.pdf' }],
  }));

/** It comes as a form, whose fields `medidas[alto]` and the like make one record. */
function toStore(sent: Sent): Omit<PedidoDiseno, 'id'> {
  const { pieza, tipo, notas = null } = sent;
  checkFields({
    pieza: isBlank(pieza) && 'Escribe qué pieza es.',
    tipo: !['modelo_3d', 'archivos_cnc', 'ambos'].includes(tipo) && 'Elige qué necesitas.',
  });
  const medidas = Object.entries(sent).flatMap(([name, value]) => {
    const measure = /^medidas\[(\w+)\]$/.exec(name)?.[1];
    return measure ? [[measure, value]] : [];
  });
  return {
    pieza,
    tipo,
    estado: 'pendiente',
    notas,
    medidas: Object.fromEntries(medidas),
    entregables: [],
  };
}

export function paths(api: Api) {
  ownRecords<PedidoDiseno>(api, '/taller/disenos', {
    rows: ({ designRequests }) => designRequests,
    toStore,
  });
}
