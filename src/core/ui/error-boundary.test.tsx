/*
 * Tests that a crash stays inside its boundary: a screen is replaced by a message with a retry,
 * and an optional provider is left out. The query functions and the mocked preferences read
 * `answer` and `mockLanguage` when they are called, so a test sets these before it renders or
 * retries.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';

import { createQueryClient } from '@/core/query/query-client';

import { Dispensable, Guarded } from './error-boundary';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with "mock".
 */
let mockLanguage = 'es';
jest.mock('@/core/preferences/use-preferences', () => ({
  usePreferencias: () => ({
    preferencias: { idioma: mockLanguage },
    t: (es: string, en: string) => (mockLanguage === 'en' ? en : es),
  }),
}));

/**
 * One client for each row of the table. The retry has to clear the one in use, whichever of the
 * two that is.
 */
const caches = [createQueryClient(), createQueryClient()];
let answer: unknown;

/** Lists names, and crashes if a row has none. `Reader` uses the same cached response. */
function Names() {
  const { data } = useQuery({
    queryKey: ['names'],
    queryFn: async () => answer as { name: string }[],
  });
  return <Text>{data ? data.map(({ name }) => name).join() : 'waiting'}</Text>;
}
/**
 * Stays mounted when `Names` crashes, so the bad response still has an observer when the retry
 * discards it.
 */
function Reader() {
  useQuery({ queryKey: ['names'], queryFn: async () => answer });
  return <Text>Elsewhere</Text>;
}

beforeEach(() => {
  // React logs errors that a boundary catches, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  caches.forEach((cache) => cache.clear());
});
afterAll(() => caches.forEach((cache) => cache.clear()));

test.each([
  ['es', 0, true, 'Algo salió mal aquí.', 'Reintentar'],
  ['en', 1, false, 'Something went wrong here.', 'Retry'],
])(
  'a broken screen says so in "%s", and starts anew from fresh answers',
  async (language, cache, shared, text, retry) => {
    mockLanguage = language;
    // A null row makes the destructuring in `Names` throw while rendering.
    answer = [null];
    render(
      <QueryClientProvider client={caches[cache]!}>
        <Guarded>
          <Names />
        </Guarded>
        {shared && <Reader />}
        <Text>The rest</Text>
      </QueryClientProvider>,
    );
    await screen.findByText(text);
    expect(screen.getByText('The rest')).toBeTruthy();

    // Changed before the press, because the retry fetches again. If the cached `[null]` were
    // rendered instead, `Names` would crash once more.
    answer = [{ name: 'Ada' }];
    await act(async () => fireEvent.press(screen.getByRole('button', { name: retry })));
    await screen.findByText('Ada');
  },
);

test('screens go on without a provider that breaks', () => {
  const Broken = (_: PropsWithChildren) => {
    throw new Error('odd');
  };
  render(
    <Dispensable provider={Broken}>
      <Text>Screen</Text>
    </Dispensable>,
  );
  expect(screen.getByText('Screen')).toBeTruthy();
});
