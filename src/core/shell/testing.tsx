import { QueryClientProvider } from '@tanstack/react-query';
import type { InternalAxiosRequestConfig } from 'axios';
import { Stack } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';
import type { ReactElement } from 'react';

import { setToken } from '@/core/api/storage';
import { answerWith } from '@/core/api/testing';
import { InFrontProvider } from '@/core/navigation/use-in-front';
import { clearCaches, queryClient } from '@/core/query/query-client';
import { AuthProvider, useAuth } from '@/core/session/auth-provider';
import { AppThemeProvider } from '@/core/theme/theme-provider';

type Answer = object | number | ((request: InternalAxiosRequestConfig) => unknown);

type Place = {
  /** Where the screen stands. Every other route is an empty screen. */
  route?: string;
  /**
   * What the server says, by path: a body, the status of a refusal, or what a function makes.
   * It knows nothing else.
   */
  answers?: Record<string, Answer>;
};

const Empty = () => null;

/**
 * Renders one screen as the app would: signed in, among other routes, with its caches and its
 * theme. The clock stands still afterwards; `pass` moves it on.
 */
export async function renderScreen(screen: ReactElement, { route = '/', answers }: Place = {}) {
  const known: Record<string, Answer> = { '/user-profile': { data: { id: 5 } }, ...answers };
  /** Method and path of all that was asked. */
  const asked: string[] = [];
  answerWith((request) => {
    asked.push(`${request.method} ${request.url}`);
    const answer = known[request.url!] ?? 404;
    return typeof answer === 'function' ? answer(request) : answer;
  });
  clearCaches();
  await setToken('a');

  const app = renderRouter(
    {
      _layout: Layout,
      '[...elsewhere]': Empty,
      index: Empty,
      [route.slice(1) || 'index']: () => screen,
    },
    { initialUrl: route },
  );
  // First the profile arrives, then what the screen asks for.
  await pass(50);
  await pass(50);
  return { ...app, asked };
}

/** Lets time go by; without a figure, what is ready happens. */
export const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

const Layout = () => (
  <QueryClientProvider client={queryClient}>
    <AuthProvider>
      <AppThemeProvider>
        <Screens />
      </AppThemeProvider>
    </AuthProvider>
  </QueryClientProvider>
);

const Screens = () =>
  !useAuth().isLoading && (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <InFrontProvider>{children}</InFrontProvider>}
    />
  );
