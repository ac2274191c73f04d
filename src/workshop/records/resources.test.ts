/*
 * Runs the resource operations against a queue of prepared responses. Each request takes the next
 * entry of `answers`, where a number such as 404 plays a failed request, and leaves its query
 * parameters in `asked`. The query cache is the one that the app code uses, so it is cleared at
 * the end.
 */
import { savingDraft } from '@/core/api/make-once';
import { answerWith } from '@/core/api/testing';
import * as dialogs from '@/core/device/dialogs';
import { queryClient } from '@/core/query/query-client';

import { cobros, clientes, disenos, gastos } from './resources';

/** The responses to the next requests, and the query parameters of those that were sent. */
let answers: (object | number)[] = [];
let asked: object[] = [];
// Answers are used up as they are given, so a test has to list them in the order in which its
// requests are sent.
answerWith(({ params }) => {
  asked.push(params);
  return answers.shift();
});
// Only the log is emptied here, because each test sets `answers` itself.
beforeEach(() => (asked = []));
afterAll(() => queryClient.clear());

/**
 * `to` is excluded: `rows(100, 200)` has the ids 100 to 199.
 */
const rows = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, i) => ({ id: from + i }));

test('a list is read page by page, in order', async () => {
  const meta = { last_page: 3 };
  answers = [
    { data: rows(0, 100), meta },
    { data: rows(100, 200), meta },
    { data: rows(200, 250), meta },
  ];
  expect(await clientes.listar('ana')).toEqual(rows(0, 250));
  // Page 1 is fetched alone, since it tells how many pages there are. Pages 2 and 3 then start
  // together, still in this order.
  expect(asked).toEqual([1, 2, 3].map((page) => ({ per_page: 100, q: 'ana', page })));
});

test('one page is all when the answer counts none, and an empty filter is not sent', async () => {
  answers = [{ data: rows(0, 2) }];
  expect(await clientes.listar('')).toHaveLength(2);
  expect(asked).toEqual([{ per_page: 100, page: 1 }]);
});

test('a page that is no list fails the whole', async () => {
  // Page 1 is valid, but its rows are not returned either: the rejection of page 2 rejects the
  // whole call.
  answers = [{ data: rows(0, 100), meta: { last_page: 2 } }, { data: {} }];
  await expect(clientes.listar()).rejects.toThrow('Respuesta de lista inválida');
});

test('a summary without data counts nothing', async () => {
  answers = [{}];
  expect(await cobros.resumen()).toMatchObject({ pendiente: 0, cobrado: 0 });
});

test('what another device has deleted counts as deleted', async () => {
  // The 404 goes to the first deletion, which resolves. The second meets only 500s and has to
  // reject.
  answers = [404, 500, 500];
  await clientes.borrar(7);
  await expect(clientes.borrar(7)).rejects.toThrow();
});

test('a request for design work that arrived without an answer is found', async () => {
  // This makes 1 the highest id known before the request, so the record with id 2 can be
  // recognised as new.
  queryClient.setQueryData(['taller', 'disenos', 'paginas'], { rows: [{ id: 1 }] });
  const request = { pieza: 'Banca', tipo: 'ambos' as const, notas: '', medidas: {}, fotos: [] };
  // `notas` is null here but an empty string in the request, and the two still have to match.
  const stored = { id: 2, pieza: 'Banca', tipo: 'ambos', notas: null };
  answers = [504, { data: [{ ...stored, created_at: new Date().toISOString() }] }];
  expect(await disenos.pedir(request)).toMatchObject({ id: 2 });
});

test('what was corrected after a lost answer reaches the record that is there', async () => {
  jest.spyOn(dialogs, 'askYesOrNo').mockResolvedValue(true);
  // The creation gets no usable answer, and the request after it fails too, so the first save
  // can't tell whether the record exists.
  answers = [504, 500];
  const draft = {};
  const save = (monto: number) =>
    savingDraft(draft, () => gastos.crear({ concepto: 'Tela', monto }));
  await expect(save(50)).rejects.toThrow();
  const corrected = { id: 3, concepto: 'Tela', monto: '60.00' };
  // The second save finds the record with the old amount in the list, then corrects it through
  // `change` instead of creating another.
  answers = [{ data: [{ ...corrected, monto: '50.00' }] }, { data: corrected }];
  expect(await save(60)).toEqual(corrected);
});
