/*
 * Checks the life of a session: restoring it, signing in, signing out and changing users.
 * Requests, cache operations and storage writes all append to `steps`, so a test can compare their
 * order across these layers. `answers` decides what the server returns, and the real storage
 * functions still run beneath the spies. `start` mounts the provider, with or without a stored
 * token, and returns its live session.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { clearLastPerson, clearToken, getToken, setToken } from '@/core/api/storage';
import { answerWith } from '@/core/api/testing';
import { findFile, saveFile } from '@/core/device/cache-files';
import { startAnew } from '@/core/device/fresh-start';
import { secureStore } from '@/core/device/secure-store';
import { queryClient } from '@/core/query/query-client';
import { getWorkstationId, setWorkstationId } from '@/core/spaces/active-workstation';

import { AuthProvider, useAuth } from './auth-provider';

const mockPhone = {
  dismissAllNotificationsAsync: jest.fn(),
  unregisterForNotificationsAsync: jest.fn(),
};
jest.mock('expo-notifications', () => mockPhone);

/** The session's requests, cache operations and storage writes, in order. */
let steps: string[] = [];
/**
 * Replaces a method with one that records a step and then calls the real one, so the session
 * behaves as usual. Anything from `_http` on is cut from a key to keep the expected steps short.
 */
const note = <T extends object>(owner: T, method: keyof T, step: (key: string) => string) => {
  const real = (owner[method] as (...args: unknown[]) => unknown).bind(owner);
  jest.spyOn(owner, method as never).mockImplementation(((...args: unknown[]) => {
    steps.push(step(String(args[0]).replace(/_http.*/, '')));
    return real(...args);
  }) as never);
};
note(queryClient, 'cancelQueries', () => 'cancel queries');
note(queryClient, 'clear', () => 'clear queries');
note(secureStore, 'set', (key) => `write ${key}`);
note(secureStore, 'delete', (key) => `delete ${key}`);
/**
 * The steps without those that unregister the push token and store the last user, whose order
 * varies.
 */
const inOrder = () => steps.filter((step) => !/push_address|last_person/.test(step));

/**
 * Running queries are cancelled before the cache is emptied, and the token is deleted after that.
 * A sign-out by the user puts 'post /logout' before these steps. A refused token or a failed
 * Facebook sign-in goes through them alone.
 */
const LOCAL_SIGN_OUT = [
  'cancel queries',
  'clear queries',
  'delete access_token',
  'delete workstation_id',
];

/** The response for each path: a body, an error status, or null for a lost connection. */
let answers: Record<string, object | number | null> = {};
// A path without an entry counts as a lost connection. Tests that don't list '/logout' therefore
// also show that signing out works offline.
answerWith((request) => {
  steps.push(`${request.method} ${request.url}`);
  const answer = answers[request.url!] ?? null;
  if (answer === null) throw new AxiosError('Network Error', undefined, request);
  return answer;
});

async function start(storedToken?: string) {
  if (storedToken) await setToken(storedToken);
  // Storing the token above is itself a recorded write, so the list starts empty only after it.
  steps = [];
  const { result } = renderHook(useAuth, { wrapper: AuthProvider });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}

// Storage outlives a test. A user left over from the one before would make the next sign-in look
// like a change of users.
beforeEach(async () => {
  answers = {};
  await clearToken();
  await clearLastPerson();
});

// Without a connection the token stays and the user is null. Only the refused token ends the
// session.
test.each([
  ['a good profile', { userData: { id: 5 } }, 'a', { id: 5 }],
  ['no connection', null, 'a', null],
  ['a refused token', 401, null, null],
])('a start with a stored token and %s', async (_, profile, token, user) => {
  answers['/user-profile'] = profile;
  const session = await start('a');
  await waitFor(() => expect(session.current).toMatchObject({ token, user }));
  expect(inOrder()).toEqual(['get /user-profile', ...(token ? [] : LOCAL_SIGN_OUT)]);
});

test('who could not be known at the start is asked for until the answer comes', async () => {
  jest.useFakeTimers();
  const session = await start('a');
  const fiveSeconds = () => act(() => jest.advanceTimersByTimeAsync(5000));
  await fiveSeconds();
  expect(session.current.user).toBeNull();
  answers['/user-profile'] = { data: { id: 5 } };
  await fiveSeconds();
  expect(session.current.user).toEqual({ id: 5 });
  await fiveSeconds();
  // The three requests are the one at the start, the failed retry after 5 s and the successful one
  // after 10 s. The last 5 s add none, because the user is known by then.
  expect(inOrder()).toEqual(Array(3).fill('get /user-profile'));
  jest.useRealTimers();
});

// `userData` is preferred to `data`, and without either the whole body serves as the profile. An
// empty array doesn't count as a profile, and a numeric name becomes text.
test.each([
  [{ access_token: 'b', userData: { id: 1 }, data: { id: 2 } }, { id: 1 }],
  [{ access_token: 'b', data: { id: 2 } }, { id: 2 }],
  [{ access_token: 'b' }, { access_token: 'b' }],
  [
    { access_token: 'b', userData: [], data: { id: 2, name: 7 } },
    { id: 2, name: '7' },
  ],
])('a sign-in answered with %j', async (answer, user) => {
  answers['/login'] = answer;
  const session = await start();
  await act(() => session.current.signIn('a@b.c', ' x '));
  expect(session.current).toMatchObject({ token: 'b', user });
  // No '/user-profile' request follows, because the profile comes from the sign-in response.
  expect(inOrder()).toEqual(['post /login', 'write access_token']);
});

test('a sign-in answered without a token stores nothing', async () => {
  answers['/login'] = { userData: { id: 1 } };
  const session = await start();
  await expect(session.current.signIn('a@b.c', 'x')).rejects.toThrow(
    'El servidor no devolvió una sesión válida.',
  );
  expect(await getToken()).toBeNull();
});

test('signing out tells the server first and works without it', async () => {
  answers['/user-profile'] = { data: { id: 5 } };
  const session = await start('a');
  await setWorkstationId(3);
  // Drops the steps of the start and of choosing the workstation, so that only the sign-out is
  // compared.
  steps = [];
  await act(() => session.current.signOut());
  expect(inOrder()).toEqual(['post /logout', ...LOCAL_SIGN_OUT]);
  expect(session.current).toMatchObject({ token: null, user: null });
  expect(getWorkstationId()).toBeNull();
});

test('the next person gets neither files nor notifications of the one before', async () => {
  const session = await start('a');
  await saveFile('call_recording_7.mp3', Uint8Array.of(1));
  await act(() => session.current.signOut());
  expect(await findFile('call_recording_7.mp3')).toBeNull();
  // The sign-out doesn't wait for the push service, so this call may come after it has ended.
  await waitFor(() => expect(mockPhone.unregisterForNotificationsAsync).toHaveBeenCalled());
  expect(mockPhone.dismissAllNotificationsAsync).toHaveBeenCalled();
  // After a sign-out has deleted the cache folder, files can still be cached.
  await saveFile('a.pdf', Uint8Array.of(1));
  expect(await findFile('a.pdf')).toMatchObject({ size: 1 });
});

test.each([
  ['the same person', 5, 0],
  ['somebody else', 1, 1],
])('after a session that ended by itself, %s starts the app anew or not', async (_, id, starts) => {
  // Every completed sign-out calls `startAnew` too, so calls from earlier tests must not count
  // here.
  jest.mocked(startAnew).mockClear();
  answers['/user-profile'] = { data: { id: 5 } };
  const session = await start('a');
  await waitFor(() => expect(session.current.user).toEqual({ id: 5 }));
  // Deletes the token without a sign-out, so the last user's id, 5, stays stored. The sign-in
  // below compares its own id with that: 5 goes straight in, while 1 clears the traces and
  // restarts the app once.
  await clearToken();

  // Applies even if Android has restarted the app since the session expired.
  const next = await start();
  answers['/login'] = { access_token: 'b', userData: { id } };
  await act(() => next.current.signIn('a@b.c', 'x'));
  expect(startAnew).toHaveBeenCalledTimes(starts);
});

test('pressing sign-out twice is one sign-out', async () => {
  const session = await start('a');
  await act(() => Promise.all([session.current.signOut(), session.current.signOut()]));
  // The second call gets the promise of the first, so there is one '/logout' and one local
  // clean-up.
  expect(inOrder()).toEqual(['get /user-profile', 'post /logout', ...LOCAL_SIGN_OUT]);
});

test('what a screen still reads on its way out is not kept', async () => {
  const session = await start('a');
  const clear = jest.mocked(queryClient.clear).getMockImplementation()!;
  // Writes to the cache right after it is emptied, as a screen that is still mounted could. The
  // provider removes such data in the effect that runs when the token becomes null.
  jest.mocked(queryClient.clear).mockImplementationOnce(() => {
    clear();
    queryClient.setQueryData(['feed'], ['liked by the former person']);
  });
  await act(() => session.current.signOut());
  expect(queryClient.getQueryData(['feed'])).toBeUndefined();
});

test('a Facebook session is stored before its profile is read, and dropped when that fails', async () => {
  answers['/user-profile'] = { data: { id: 5 } };
  const session = await start();
  await act(() => session.current.acceptFacebookSession('f'));
  expect(inOrder()).toEqual(['write access_token', 'get /user-profile']);
  expect(session.current).toMatchObject({ token: 'f', user: { id: 5 } });

  answers['/user-profile'] = 500;
  steps = [];
  await act(() => expect(session.current.acceptFacebookSession('g')).rejects.toThrow('refused'));
  // The new token was already stored when the profile request failed, so the whole local session
  // is cleared, including the earlier one of 'f'.
  expect(inOrder()).toEqual(['write access_token', 'get /user-profile', ...LOCAL_SIGN_OUT]);
  expect(session.current.token).toBeNull();
});

test('useAuth needs its provider', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(() => renderHook(useAuth)).toThrow('useAuth debe usarse dentro de <AuthProvider>');
});
