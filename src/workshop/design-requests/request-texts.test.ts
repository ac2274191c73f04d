/*
 * Checks the summary line and the alert texts of a design request; each case overrides some
 * properties of the shared `request`.
 */
import type { PedidoDiseno } from '@/workshop/records/types';

import { requestLine, requestNews } from './request-texts';

const request: PedidoDiseno = { id: 1, pieza: 'Banca', tipo: 'ambos', estado: 'pendiente' };
const files = ['banca.glb', 'corte.pdf', 'vista.png'].map((nombre) => ({ nombre }));

// The unknown kind has no label, and a unit without measures is left out, so that line is empty.
// Without a unit, `?×45` must not keep a space at its end.
test.each<[Partial<PedidoDiseno>, string]>([
  [{ medidas: null, entregables: null }, '3D + CNC'],
  [{ tipo: 'otro' as 'ambos', medidas: { unidad: 'cm' } }, ''],
  [{ medidas: { alto: '90', ancho: '', unidad: 'cm' } }, '3D + CNC · 90×? cm'],
  [{ tipo: 'modelo_3d', medidas: { ancho: 45 } }, 'Modelo 3D · ?×45'],
  [{ entregables: files }, '3D + CNC · 3 archivos'],
  [{ entregables: files.slice(0, 1) }, '3D + CNC · 1 archivo'],
])('a request with %j reads %j', (more, line) =>
  expect(requestLine({ ...request, ...more })).toBe(line),
);

// Files take precedence over notes, and an empty list of files counts as none.
test('a request tells of its files, else of its notes', () => {
  expect(requestNews({ ...request, notas: 'En L', entregables: files })).toEqual([
    'Archivos entregados',
    '• banca.glb\n• corte.pdf\n• vista.png',
  ]);
  expect(requestNews({ ...request, notas: 'En L', entregables: [] })).toEqual(['Banca', 'En L']);
  expect(requestNews(request)).toEqual(['Banca', 'Todavía no hay archivos entregados.']);
});
