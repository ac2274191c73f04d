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
  /** The route of the tested screen. All other routes are empty screens. */
  route?: string;
  /**
   * The response for each path: a body, an error status, or a function that returns one. All other
   * requests get a 404.
   */
  answers?: Record<string, Answer>;
};

const Empty = () => null;

/**
 * Renders one screen as in the app: signed in, among other routes, with its caches and theme. Uses
 * fake timers; advance them with `pass`.
 */
export async function renderScreen(screen: ReactElement, { route = '/', answers }: Place = {}) {
  const known: Record<string, Answer> = { '/user-profile': { data: { id: 5 } }, ...answers };
  /** The method and path of each request. */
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
  // The profile request finishes first, then the screen's own requests.
  await pass(50);
  await pass(50);
  return { ...app, asked };
}

/** Advances the fake timers by `ms`. By default, only runs what is already due. */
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
