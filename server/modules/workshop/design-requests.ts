/*
 * Stores the design requests that workshops send and supplies sample ones in different states. The
 * seed expands the compact samples to full records, while toStore turns a submitted form into the
 * same shape. Both then go through the shared record routes.
 */
import type { PedidoDiseno } from '@/workshop/records/types';

import { checkFields, isBlank } from '../../answers';
import { taller } from '../../books/sales';
import { ownRecords, type Sent } from '../../own-records';
import type { Api, Own } from '../../types';

/**
 * A shorter notation for the seed: the measures and files are written as plain lists and expanded
 * there.
 */
type Sample = Omit<PedidoDiseno, 'id' | 'medidas' | 'entregables'> & {
  /** Height, width and depth of the furniture, in centimetres. */
  size?: [alto: number, ancho: number, profundo: number];
  /** Names of the delivered files, which `design-files.ts` generates. */
  files?: string[];
};

/**
 * Ordered from newest to oldest, since the ids are counted down from the first entry.
 */
const SAMPLES: Sample[] = [
  {
    pieza: 'Banca en L para cafetería',
    tipo: 'ambos',
    estado: 'pendiente',
    notas: 'Respaldo capitoné y espacio para enchufes debajo del asiento.',
    size: [110, 320, 60],
  },
  {
    pieza: 'Cabecera con paneles',
    tipo: 'archivos_cnc',
    estado: 'en_proceso',
    size: [130, 200, 8],
  },
  {
    pieza: 'Taburete alto para barra',
    tipo: 'ambos',
    estado: 'terminado',
    size: [79, 42, 42],
    files: ['taburete.glb', 'taburete.pdf', 'taburete.svg'],
  },
  {
    pieza: 'Silla de comedor con respaldo bajo',
    tipo: 'modelo_3d',
    estado: 'entregado',
    notas: 'El respaldo sigue la forma de la foto.',
    size: [90, 47, 48],
    files: ['silla.glb', 'silla.pdf'],
  },
  {
    pieza: 'Panel acústico para sala de juntas',
    tipo: 'archivos_cnc',
    estado: 'cancelado',
    notas: 'El cliente decidió no hacerlo.',
  },
];

/**
 * With five samples the ids run from 705 down to 701.
 */
export const seed = () =>
  SAMPLES.map(({ size, files = [], ...sample }, i): Own<PedidoDiseno> => {
    // A sample without a size leaves the three measures undefined. They drop out of the JSON
    // answer, and only the unit remains.
    const [alto, ancho, profundo] = size ?? [];
    return {
      id: 700 + SAMPLES.length - i,
      taller,
      ...sample,
      medidas: { alto, ancho, profundo, unidad: 'cm' },
      entregables: files.map((nombre) => ({ nombre })),
    };
  });

/**
 * Converts a submitted form to a design request. Fields such as `medidas[alto]` become one object.
 */
function toStore(sent: Sent): Omit<PedidoDiseno, 'id'> {
  const { pieza, tipo, notas = null } = sent;
  checkFields({
    pieza: isBlank(pieza) && 'Escribe qué pieza es.',
    tipo: !['modelo_3d', 'archivos_cnc', 'ambos'].includes(tipo) && 'Elige qué necesitas.',
  });
  // A field 'medidas[alto]' with the value '90' becomes the pair alto and '90'. Names of another
  // form return an empty list, which flatMap removes. The measures keep the type in which they
  // were sent.
  const medidas = Object.entries(sent).flatMap(([name, value]) => {
    const measure = /^medidas\[(\w+)\]$/.exec(name)?.[1];
    return measure ? [[measure, value]] : [];
  });
  // The status and the files are fixed here, so a form cannot declare its own request finished or
  // attach deliverables. Fields that are not named here are dropped.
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
