/*
 * Checks which parts `formOf` appends, and in what order, by mocking `FormData.prototype.append`
 * and comparing its calls. Each row changes the minimal request and lists the parts that follow
 * the two required ones.
 */
import { formOf, type NuevoPedidoDiseno } from './design-request';

const pedido: NuevoPedidoDiseno = { pieza: 'Sillón', tipo: 'ambos', medidas: {}, fotos: [] };
const base = [
  ['pieza', 'Sillón'],
  ['tipo', 'ambos'],
];

// Of the photo URIs, the one that ends in a slash has no file name and gets `ref-0.jpg` from its
// index. `png` has no dot, so it counts as a JPEG.
test.each<[string, Partial<NuevoPedidoDiseno>, unknown[]]>([
  ['only what is required', { notas: '' }, []],
  ['notes', { notas: 'Con brazos' }, [['notas', 'Con brazos']]],
  [
    'the measures that are filled in',
    { medidas: { alto: 120, ancho: '', profundo: null, unidad: 'cm' } },
    [
      ['medidas[alto]', '120'],
      ['medidas[unidad]', 'cm'],
    ],
  ],
  [
    'photos by name and type',
    { fotos: ['file:///fotos/', 'file:///fotos/frente.PNG', 'file:///fotos/png'] },
    [
      ['referencias[]', { uri: 'file:///fotos/', name: 'ref-0.jpg', type: 'image/jpeg' }],
      ['referencias[]', { uri: 'file:///fotos/frente.PNG', name: 'frente.PNG', type: 'image/png' }],
      ['referencias[]', { uri: 'file:///fotos/png', name: 'png', type: 'image/jpeg' }],
    ],
  ],
])('a design request sends %s', async (_, cambios, partes) => {
  // Spying on a method that is already mocked keeps its earlier calls, so the previous row's parts
  // would be counted here.
  jest.restoreAllMocks();
  const append = jest.spyOn(FormData.prototype, 'append').mockImplementation();
  await formOf({ ...pedido, ...cambios });
  expect(append.mock.calls).toEqual([...base, ...partes]);
});
