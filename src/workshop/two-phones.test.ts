/*
 * Checks that two edits starting from the same read of a record both survive on the server, for
 * each kind of record in the table. A plain object plays the server: a PUT merges its JSON body
 * into that object, and other requests are answered from it through the case's list function. The
 * second change still gets the value read before the first one, so a record that sent back its old
 * copy of the other field would undo the first change and fail the final match.
 */
import { changeRecord, type Stored } from '@/core/api/change-record';
import { answerWith } from '@/core/api/testing';
import { queryClient } from '@/core/query/query-client';

import { eventRecord } from './agenda/save-event';
import { businessRecord } from './business/business';
import { clientRecord } from './clients/client-form';
import { designRecord } from './documents/design-api';
import { orderRecord } from './documents/order-record';
import { expenseRecord } from './finances/expense-record';
import { quoteRecord } from './quotes/quote-form';
import type { Cita } from './records/types';
import { materialRecord } from './stock/material-record';

afterAll(() => queryClient.clear());

const event = {
  id: 1,
  title: 'Visita',
  start_at: '2026-06-10T15:00:00.000Z',
  end_at: '2026-06-10T16:00:00.000Z',
  timezone: 'America/Mexico_City',
} as Cita;
const line = { descripcion: 'Sofá', cantidad: 1, precio: 900 };

/**
 * The fields of one and other must differ: with a shared field the later value would win, and the
 * check couldn't notice that the first change was lost. Without list, the answer is the row under
 * data.
 */
type Case = [
  kind: string,
  stored: Stored<any>,
  row: object,
  one: object,
  other: object,
  list?: (row: any, asked: Record<string, string>) => object,
];

// The expense is listed only if no periodo is asked for, and the event only if to is later than
// its June start. ISO times compare as text, so a to in January 2026 gives an empty list, and the
// record has to look further to find its row.
test.each<Case>([
  ['client', clientRecord(1), { nombre: 'Ana' }, { telefonos: ['1'] }, { empresa: 'Sur' }],
  [
    'quote',
    quoteRecord(1),
    { titulo: 'Sofá', items: [line], notas: null },
    { notas: 'Sin prisa' },
    { cliente_id: 7 },
  ],
  ['order', orderRecord(1), { titulo: 'Sofá' }, { descripcion: 'Azul' }, { titulo: 'Sillón' }],
  [
    'expense that is out of its period by now',
    expenseRecord(1, 'mes'),
    { id: 1, concepto: 'Tela', monto: 50, fecha: '2026-06-10' },
    { concepto: 'Lino' },
    { fecha: '2026-06-09' },
    (row, { periodo }) => ({ data: periodo ? [] : [row] }),
  ],
  [
    'event that was half a year earlier',
    eventRecord({ ...event, start_at: '2025-12-10T15:00:00.000Z' }, '2025-12-10', 'UTC'),
    event,
    { location: 'Centro' },
    { description: 'Con muestras' },
    (row, { to }) => ({ data: to! > row.start_at ? [row] : [], calendar: {}, meta: {} }),
  ],
  [
    'material',
    materialRecord(1, 2),
    { id: 1, workstation_id: 2, color: 'Lino', unit: 'metro', stock: 3, price_per_unit: 9 },
    { color: 'Lino crudo' },
    { unit: 'rollo' },
    (row) => ({ data: { data: [row] } }),
  ],
  ['business', businessRecord, { nombre: 'Álamos' }, { web: 'https://a.example' }, { pais: 'MX' }],
  [
    'document design',
    designRecord,
    { modelo: 'clasico' },
    { modelo: 'moderno' },
    { pie: 'Gracias' },
  ],
])('two phones change two fields of a %s, and both are there', async (_, record, row, ...how) => {
  const [one, other, list = (data) => ({ data })] = how;
  const server = { ...row };
  answerWith(({ method, data, params }) => {
    if (method === 'put') return { data: Object.assign(server, JSON.parse(data)) };
    return list(server, params);
  });
  const opened = await record.read();
  await changeRecord(record, one, opened);
  await changeRecord(record, other, opened);
  expect(server).toMatchObject({ ...one, ...other });
});
