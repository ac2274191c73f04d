/*
 * Tests `createOnce` against a fake server: an array of rows behind a connection that can fail at
 * three points. Each test sets `line` before it calls `create`, then checks which row comes back
 * and how many were stored.
 */
import { AxiosError } from 'axios';

import { queryClient } from '@/core/query/query-client';

import { createOnce } from './create-once';

type Payment = { id: number; monto: number | string; notas: string; pagado_en: string };

const body = { monto: 50, notas: 'Puf', pagado_en: '2026-03-01' };
/**
 * The server's form of `body`: 50 comes back as '50.00' and the date gains a time, so plain
 * equality wouldn't match them.
 */
const stored = { monto: '50.00', notas: 'Puf', pagado_en: '2026-03-01 00:00:00' };
const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
let rows: Payment[];
/** Whether the line is good when a record is sent, and when it is looked for. */
let line: { arrives: boolean; answers: boolean; lists: boolean };

const create = () =>
  createOnce<Payment>({
    family: ['taller', 'cobros'],
    body,
    // Stores the row before it throws, so a payment can arrive although its answer is lost.
    send: async () => {
      const row = { id: rows.length + 1, ...stored };
      if (line.arrives) rows.push(row);
      if (!line.answers) throw lost;
      return row;
    },
    list: async () => {
      if (!line.lists) throw lost;
      return rows;
    },
  });

beforeEach(() => {
  // The same was paid before, as the screen shows.
  rows = [{ id: 1, ...stored }];
  // A copy, since `send` pushes to `rows` and a new payment must not count as already shown.
  queryClient.setQueryData(['taller', 'cobros', 'paginas'], { rows: [...rows] });
});

afterAll(() => queryClient.clear());

test('what arrived without an answer is found, and not taken for an older one', async () => {
  line = { arrives: true, answers: false, lists: true };
  expect(await create()).toMatchObject({ id: 2 });
  // Now nothing arrives and the cache knows both rows, so neither may pass for the new payment.
  line = { arrives: false, answers: false, lists: true };
  queryClient.setQueryData(['taller', 'cobros', 'paginas'], { rows: [...rows] });
  await expect(create()).rejects.toBe(lost);
  expect(rows).toHaveLength(2);
});

test('once the line is back, sending it again finds the first', async () => {
  // The payment arrives as row 2, but neither the answer nor the list gets through, so the call
  // has to fail.
  line = { arrives: true, answers: false, lists: false };
  await expect(create()).rejects.toBe(lost);
  line = { arrives: true, answers: true, lists: true };
  expect(await create()).toMatchObject({ id: 2 });
  expect(rows).toHaveLength(2);
  // And the same once more is meant as another one.
  expect(await create()).toMatchObject({ id: 3 });
});
