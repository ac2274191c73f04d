/*
 * Tests how the guard of `RootNavigator` redirects, with the real `AuthProvider` and a small set
 * of blank routes. `start` prepares the stored token, renders the app at a URL and waits, after
 * which a test reads the path. `Observer` hands the current session out to the tests, so that they
 * can sign in and out without a screen.
 */
import { router } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { act, renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { clearToken, setToken } from '@/core/api/storage';
import { answerWith } from '@/core/api/testing';
import { AuthProvider, useAuth, type Session } from '@/core/session/auth-provider';

import { RootNavigator } from './root-navigator';

answerWith(() => ({ access_token: 'b', userData: { id: 5 } }));

let session: Session;
const Blank = () => null;

function Root() {
  return (
    <AuthProvider>
      <Observer />
      <RootNavigator />
    </AuthProvider>
  );
}

function Observer() {
  const current = useAuth();
  useEffect(() => {
    session = current;
  }, [current]);
  return null;
}

async function start(token: string | null, initialUrl: string) {
  // The token must be in place before the first render, because the session starts from what is
  // stored.
  await (token ? setToken(token) : clearToken());
  const app = renderRouter(
    {
      _layout: Root,
      '(tabs)/_layout': () => <Tabs />,
      '(tabs)/index': Blank,
      login: Blank,
      'forgot-password': Blank,
      'negocio/[id]': Blank,
    },
    { initialUrl },
  );
  // Lets pending promises settle, so that loading and the redirect are over before a test reads
  // the path.
  await act(async () => undefined);
  return app;
}

// With a token, "/login" resets the stack to "(tabs)", whose index has the path "/".
// "/forgot-password" stays open either way: it is public, and only "login" sends a signed-in user
// away.
test.each([
  [null, '/negocio/2', '/login'],
  [null, '/forgot-password', '/forgot-password'],
  ['a', '/negocio/2', '/negocio/2'],
  ['a', '/login', '/'],
  ['a', '/forgot-password', '/forgot-password'],
])('with the token %p, %s opens %s', async (token, asked, opened) => {
  const app = await start(token, asked);
  expect(app.getPathname()).toBe(opened);
});

test('nothing of a session is left under the next one', async () => {
  const app = await start('a', '/');
  act(() => router.push('/negocio/2'));
  await act(() => session.signOut());
  expect(app.getPathname()).toBe('/login');
  // "/negocio/2" was pushed above the tabs, so this fails if the guard adds the sign-in screen to
  // the stack instead of resetting it.
  expect(router.canGoBack()).toBe(false);
  await act(() => session.signIn('a@b.c', 'x'));
  expect(app.getPathname()).toBe('/');
  expect(router.canGoBack()).toBe(false);
});
