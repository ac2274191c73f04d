/*
 * Tests the paging and searching of `useListaTaller` through a rendered `RecordList`. A fake
 * endpoint answers from `total` and logs each request in `asked`, so the tests can change the
 * number of records midway and check which searches and pages were requested.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { InternalAxiosRequestConfig } from 'axios';
import { Text } from 'react-native';

import { queryClient } from '@/core/query/query-client';
import { pass, renderScreen } from '@/core/shell/testing';

import { RecordList } from './record-list';

const Clients = () => (
  <RecordList
    resource="clientes"
    empty="Nadie"
    renderRow={({ id }) => <Text>{`Cliente ${id}`}</Text>}
  />
);

let total = 23;
let asked: string[] = [];

beforeEach(async () => {
  asked = [];
  total = 23;
  const clients = ({ params }: InternalAxiosRequestConfig) => {
    asked.push(`${params.q}|${params.page}`);
    const first = (params.page - 1) * 10 + 1;
    // With 23 records, page 3 begins at 21 and gets 3 rows. A page past the end gets none, as the
    // count is never below 0.
    const rows = Array.from({ length: Math.max(0, Math.min(10, total - first + 1)) }, (_, i) => ({
      id: first + i,
    }));
    return { data: rows, meta: { total, last_page: Math.ceil(total / 10) } };
  };
  await renderScreen(<Clients />, { answers: { '/taller/clientes': clients } });
});

test('a word that is typed quickly is one search, which begins at the first page', async () => {
  await pass(300);
  fireEvent.press(screen.getByText('Siguiente'));
  await pass();
  expect(screen.getByText('11–20 de 23')).toBeTruthy();
  const box = screen.getByLabelText('Buscar registros');
  for (const text of ['s', 'so', 'sofá ']) {
    fireEvent.changeText(box, text);
    // Each wait is shorter than the search delay of 300 ms, so the unfinished words are never
    // requested.
    await pass(200);
  }
  await pass(300);
  expect(asked).toEqual(['|1', '|2', 'sofá|1']);
});

test('when the last page is gone, the one before it shows', async () => {
  await pass(300);
  for (const count of ['11–20 de 23', '21–23 de 23']) {
    fireEvent.press(screen.getByText('Siguiente'));
    await pass();
    expect(screen.getByText(count)).toBeTruthy();
  }
  // With 20 records the last page is 2, while page 3 is still the one shown.
  total = 20;
  await act(() => queryClient.invalidateQueries({ queryKey: ['taller'] }));
  await pass();
  expect(screen.getByText('11–20 de 20')).toBeTruthy();
});

test('a search without a match says so, and not that the list is empty', async () => {
  total = 0;
  fireEvent.changeText(screen.getByLabelText('Buscar registros'), 'sofá');
  await pass(300);
  await pass();
  expect(screen.getByText('No encontramos nada con esa búsqueda.')).toBeTruthy();
  expect(screen.queryByText('Nadie')).toBeNull();
});
