import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { answerWith } from '@/core/api/testing';
import { queryClient } from '@/core/query/query-client';

import { RecordList } from './record-list';
import { useListaTaller } from './use-workshop-list';

jest.mock('@/core/device/secure-store');
jest.mock('@/core/session/auth-provider', () => ({
  useAuth: () => ({ user: { id: 1 }, token: 't' }),
}));

function Clients() {
  const list = useListaTaller<{ id: number }>('clientes');
  return (
    <RecordList list={list} empty="Nadie" renderRow={({ id }) => <Text>{`Cliente ${id}`}</Text>} />
  );
}

let total = 23;
let asked: string[] = [];
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  asked = [];
  total = 23;
  answerWith(({ url, params }) => {
    if (url !== '/taller/clientes') return { data: null };
    asked.push(`${params.q}|${params.page}`);
    const first = (params.page - 1) * 10 + 1;
    const rows = Array.from({ length: Math.max(0, Math.min(10, total - first + 1)) }, (_, i) => ({
      id: first + i,
    }));
    return { data: rows, meta: { total, last_page: Math.ceil(total / 10) } };
  });
  render(
    <QueryClientProvider client={queryClient}>
      <Clients />
    </QueryClientProvider>,
  );
});
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

test('a word that is typed quickly is one search, which begins at the first page', async () => {
  await settle(300);
  fireEvent.press(screen.getByText('Siguiente'));
  await settle();
  expect(screen.getByText('11–20 de 23')).toBeTruthy();
  const box = screen.getByLabelText('Buscar registros');
  for (const text of ['s', 'so', 'sofá ']) {
    fireEvent.changeText(box, text);
    await settle(200);
  }
  await settle(300);
  expect(asked).toEqual(['|1', '|2', 'sofá|1']);
});

test('when the last page is gone, the one before it shows', async () => {
  await settle(300);
  for (const count of ['11–20 de 23', '21–23 de 23']) {
    fireEvent.press(screen.getByText('Siguiente'));
    await settle();
    expect(screen.getByText(count)).toBeTruthy();
  }
  total = 20;
  await act(() => queryClient.invalidateQueries({ queryKey: ['taller'] }));
  await settle();
  expect(screen.getByText('11–20 de 20')).toBeTruthy();
});
