/*
 * Tests how the firm's numbers are loaded and shared, with the session mocked and `api.get`
 * replaced by a spy. `Area` puts the hooks under the real provider and a real query client, and
 * fake timers drive the waiting between fetches. The last test changes the shared `mockAuth`, so
 * it has to stay behind the one that needs a person.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { api } from '@/core/api/client';
import { createQueryClient } from '@/core/query/query-client';

import {
  CompanyNumbersProvider,
  useCompanyNumbers,
  useCompanyNumbersQuery,
} from './company-numbers-provider';

/**
 * Jest lets a mock factory use outer variables only if their names begin with `mock`.
 */
const mockAuth = { token: 'a', user: { id: 14, person: { id: 104 } as { id: number } | null } };
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => mockAuth }));

const client = createQueryClient();
const Area = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>
    <CompanyNumbersProvider>{children}</CompanyNumbersProvider>
  </QueryClientProvider>
);
const get = jest.spyOn(api, 'get');

beforeEach(() => {
  jest.useFakeTimers();
  client.clear();
  get.mockReset();
});

test('numbers that could not be read are asked for until they are there, once for all', async () => {
  const numbers = [{ id: 1, phone_number: '+13125550100' }];
  get.mockRejectedValueOnce(new Error('Bad line')).mockRejectedValueOnce(new Error('Bad line'));
  get.mockResolvedValue({ data: { data: numbers } });
  const { result } = renderHook(
    () => ({ shared: useCompanyNumbers(), list: useCompanyNumbersQuery().data }),
    { wrapper: Area },
  );
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current.shared).toMatchObject({ numbers: [], loading: false, error: 'Bad line' });
  // After the first failed update the next fetch is due 1 * 5000 ms later, which falls within
  // these six seconds.
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(result.current.shared).toMatchObject({ numbers, error: null });
  expect(result.current.list).toEqual(numbers);
  // The provider and the second hook observe the same query key, so they share each fetch.
  expect(get).toHaveBeenCalledTimes(3);
});

test('who is no person in the books has no numbers to call from', () => {
  // The token stays, so the missing person alone disables the query.
  mockAuth.user.person = null;
  const { result } = renderHook(useCompanyNumbers, { wrapper: Area });
  expect(result.current).toMatchObject({ numbers: [], loading: false, error: null });
  expect(get).not.toHaveBeenCalled();
});
