/*
 * Checks what `api` adds to outgoing requests and how it judges responses, with mocked answers.
 * The callback given to `answerWith` records the request in `sent`, runs `beforeAnswer` and then
 * supplies `status`. Tests set the last two before a call; the hook before each test resets them,
 * along with the stored token and the active workstation.
 */
import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { setWorkstationId } from '@/core/spaces/active-workstation';

import { api, refuseWebPage, setUnauthorizedHandler } from './client';
import { isTimeout } from './errors';
import { clearToken, setToken } from './storage';
import { answerWith } from './testing';

/** The last request that was sent, and the mocked response to it: an HTTP status or a body. */
let sent: InternalAxiosRequestConfig;
let status: number | string = 200;
/**
 * Runs after the request interceptor has set headers and data, so a test can change the session or
 * throw a failure while the request is under way.
 */
let beforeAnswer: () => Promise<void> | void = () => undefined;
answerWith(async (request) => {
  sent = request;
  await beforeAnswer();
  return status;
});

beforeEach(async () => {
  status = 200;
  beforeAnswer = () => undefined;
  await clearToken();
  await setWorkstationId(null);
});

const form = (own?: string) => {
  const data = new FormData();
  data.append('image', 'x');
  if (own) data.append('workstation_id', own);
  return data;
};

// The active workstation is spread in before the caller's own fields, so an explicit 7 or even
// null wins, and `workstation_id` comes first in the expected JSON. A string body can't take the
// field and stays as it is.
test.each<[string, object, string | undefined, string | undefined]>([
  ['get', { params: { page: 2 } }, '{"workstation_id":3,"page":2}', undefined],
  ['get', { params: { workstation_id: 7 } }, '{"workstation_id":7}', undefined],
  ['post', { data: { a: 1 } }, undefined, '{"workstation_id":3,"a":1}'],
  ['put', { data: { workstation_id: null } }, undefined, '{"workstation_id":null}'],
  ['post', {}, undefined, '{"workstation_id":3}'],
  ['delete', {}, undefined, '{"workstation_id":3}'],
  ['post', { data: 'plain' }, undefined, 'plain'],
])('a %s with %j goes out with the active workstation', async (method, options, params, body) => {
  await setWorkstationId(3);
  await api.request({ url: '/x', method, ...options });
  expect(JSON.stringify(sent.params)).toBe(params);
  expect(sent.data).toBe(body);
});

test('a request goes to the space in which it was made, also when that is left before it is sent', async () => {
  await setWorkstationId(3);
  // `space` is read from its getter during this call, so the 3 is fixed before the next line
  // switches to 4.
  const answer = api.post('/x');
  await Promise.all([setWorkstationId(4), answer]);
  expect(sent.data).toBe('{"workstation_id":3}');
});

test('a form gets the workstation once, and keeps its own', async () => {
  await setWorkstationId(3);
  await api.post('/x', form());
  expect(sent.data.getAll('workstation_id')).toEqual(['3']);
  await api.post('/x', form('7'));
  // An unconditional append would leave two values here, since FormData keeps duplicates of a
  // name.
  expect(sent.data.getAll('workstation_id')).toEqual(['7']);
});

test('without a session and a workstation nothing is added', async () => {
  await api.post('/x');
  expect(sent.headers.has('Authorization')).toBe(false);
  expect(sent.data).toBeUndefined();
});

test('the end of the time is told from a lost connection, also as Android reports it', async () => {
  const failWith = (request: object) => () => {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, undefined, request);
  };
  // This exact text makes the client change the code to ECONNABORTED, which `isTimeout` looks for;
  // with the other text below, ERR_NETWORK stays.
  beforeAnswer = failWith({ responseType: '', responseText: 'timeout' });
  expect(isTimeout(await api.get('/x').catch((failure) => failure))).toBe(true);
  beforeAnswer = failWith({ responseType: '', responseText: 'Unable to resolve host' });
  expect(isTimeout(await api.get('/x').catch((failure) => failure))).toBe(false);
});

test('data and an empty answer count, whatever the server calls them', async () => {
  for (const data of ['', { data: 1 }]) {
    const answer = { data, headers: { 'content-type': 'text/html' }, config: {} } as AxiosResponse;
    expect(refuseWebPage(answer)).toBe(answer);
  }
});

/**
 * The leading newline checks that the text is trimmed first, because the HTML pattern only matches
 * at the very start.
 */
const SIGN_ON_PAGE = '\n<!DOCTYPE html><title>Wi-Fi</title>';
test.each([
  ['post', {}, SIGN_ON_PAGE, false],
  ['get', { responseType: 'json' }, SIGN_ON_PAGE, false],
  ['get', { responseType: 'text' }, SIGN_ON_PAGE, true],
  ['get', {}, 'a < b', true],
] as const)(
  'a %s with %j answered by "%s" succeeds: %p',
  async (method, options, page, succeeds) => {
    status = page;
    const outcome = api.request({ url: '/x', method, ...options });
    await (succeeds
      ? expect(outcome).resolves.toMatchObject({ data: page })
      : expect(outcome).rejects.toMatchObject({ code: AxiosError.ERR_NETWORK }));
  },
);

describe('a 401', () => {
  const signOut = jest.fn();
  beforeEach(() => {
    signOut.mockClear();
    setUnauthorizedHandler(signOut);
    status = 401;
  });

  // In the second case no token is stored and the request has no Authorization header. Both sides
  // of the session comparison are then null, so the 401 counts as current.
  test.each([
    ['of this session', async () => setToken('a')],
    ['of the sign-in itself', async () => undefined],
  ])('%s signs out once and still fails the request', async (_, prepare) => {
    await prepare();
    await expect(api.get('/x')).rejects.toMatchObject({ response: { status: 401 } });
    expect(signOut).toHaveBeenCalledTimes(1);
  });

  test.each([['a'], [null]])(
    'that comes late (token %p) leaves a new session alone',
    async (old) => {
      if (old) await setToken(old);
      // The token changes after the header was set, so the request still carries 'Bearer a', or no
      // header at all, while 'Bearer b' is current.
      beforeAnswer = () => setToken('b');
      await expect(api.get('/x')).rejects.toMatchObject({ response: { status: 401 } });
      expect(signOut).not.toHaveBeenCalled();
    },
  );
});
