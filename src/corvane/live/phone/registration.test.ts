/*
 * Checks how a phone registers for incoming calls, repeats this on a timer, and unregisters at
 * sign-out. The client and services are mocks made anew by `setUp`, while the identity lives in
 * `mockPhone`, which all tests share and none resets, so a test that depends on it sets it first.
 */
import { registerForIncoming, unregister } from './registration';
import type { VoiceClient } from './voice-sdk-types';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names begin with `mock`.
 */
const mockPhone = { identity: null as string | null };
jest.mock('./native-calls', () => ({
  nativeCalls: () => ({
    getIdentity: () => mockPhone.identity,
    setIdentity: (identity: string) => void (mockPhone.identity = identity),
  }),
}));

function setUp(token: string | null = 'token') {
  const stopHearing = jest.fn();
  const client = {
    register: jest.fn().mockResolvedValue(undefined),
    unregister: jest.fn().mockResolvedValue(undefined),
    onInvite: jest.fn(() => stopHearing),
  };
  const services = {
    client: () => client as Partial<VoiceClient> as VoiceClient,
    fetchToken: jest.fn().mockResolvedValue(token),
    prepareToRing: jest.fn().mockResolvedValue(undefined),
    reportRegistration: jest.fn(),
  };
  return { client, services, stopHearing };
}

beforeEach(() => jest.useFakeTimers());

test('a phone registers again before its token expires, asks for leave once, and says how it went', async () => {
  const { client, services, stopHearing } = setUp();
  const stop = registerForIncoming(services, 'mobile-104', jest.fn());
  expect(mockPhone.identity).toBe('mobile-104');
  // The async variant also runs promise callbacks, so the first registration is finished before
  // the refusal is lined up for the second.
  await jest.advanceTimersByTimeAsync(10);
  const refusal = new Error('Refused');
  client.register.mockRejectedValueOnce(refusal);
  // The interval fires at 3,000,000 and 6,000,000 ms: the second registration is refused and the
  // third succeeds, which shows that a failure doesn't stop the timer.
  await jest.advanceTimersByTimeAsync(2 * 3_000_000);
  expect(client.register).toHaveBeenCalledTimes(3);
  expect(services.reportRegistration.mock.calls).toEqual([
    ['104', 'unsupported'],
    ['104', 'failed', refusal],
    ['104', 'unsupported'],
  ]);
  expect(services.prepareToRing).toHaveBeenCalledTimes(1);

  stop();
  // One more full interval: without `clearInterval` a fourth registration would show up here.
  await jest.advanceTimersByTimeAsync(3_000_000);
  expect(client.register).toHaveBeenCalledTimes(3);
  expect(stopHearing).toHaveBeenCalled();
});

test('without a token nothing is registered or reported', async () => {
  const { client, services } = setUp(null);
  const stop = registerForIncoming(services, 'mobile-104', jest.fn());
  await jest.advanceTimersByTimeAsync(10);
  expect(client.register).not.toHaveBeenCalled();
  expect(services.reportRegistration).not.toHaveBeenCalled();
  stop();
});

test.each(['token', null])(
  'who signs out has no more calls here, with %p as token',
  async (token) => {
    const { client, services } = setUp(token);
    mockPhone.identity = 'mobile-104';
    await unregister(services);
    expect(mockPhone.identity).toBe('');
    // The identity is read before it is cleared, since the token has to be fetched for the former
    // user.
    expect(services.fetchToken).toHaveBeenCalledWith('mobile-104');
    expect(client.unregister.mock.calls).toEqual(token ? [[token]] : []);
    // The phone is no longer registered, so unregistering again does nothing.
    await unregister(services);
    expect(services.fetchToken).toHaveBeenCalledTimes(1);
  },
);
