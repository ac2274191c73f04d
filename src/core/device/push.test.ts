/*
 * Runs the real push module against a fake phone, to check that each tap or reply counts once and
 * that a token is given up before the next is fetched. `startApp` loads a fresh copy of the
 * module, so its in-memory state is lost as in a restart, while `mockStore` and `mockPhone` carry
 * over within a test. Tests queue a launch response on `mockPhone` before following, then call the
 * captured listener or background task by hand, and await `settle` before they assert.
 */
import type { NotificationResponse } from 'expo-notifications';

import type { Push } from './push';

const mockPhone = {
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  addNotificationReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  addNotificationResponseReceivedListener: jest.fn(
    (tell: (answer: NotificationResponse) => void) => ({
      remove: jest.fn(),
    }),
  ),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  dismissNotificationAsync: jest.fn(async (id: string) => undefined),
  unregisterForNotificationsAsync: jest.fn(async () => undefined),
  setAutoServerRegistrationEnabledAsync: jest.fn(async () => undefined),
  getExpoPushTokenAsync: jest.fn(async ({ deviceId }: { deviceId?: string }) => ({
    data: `for ${deviceId}`,
  })),
};
jest.mock('expo-notifications', () => mockPhone);
/**
 * Records the task function passed to `defineTask`, which tests take from its first call and run
 * as Android would.
 */
const mockTask = jest.fn();
jest.mock('expo-task-manager', () => ({ defineTask: mockTask }));
let mockIds = 0;
jest.mock('./random-id', () => ({ randomId: () => `id ${++mockIds}` }));
/** The secure store, which outlasts a restart of the app. */
const mockStore = new Map<string, string>();
jest.mock('./secure-store', () => ({
  secureStore: {
    get: async (key: string) => mockStore.get(key) ?? null,
    set: async (key: string, value: string) => void mockStore.set(key, value),
    delete: async (key: string) => void mockStore.delete(key),
  },
}));

const startApp = () => {
  let push: Push | undefined;
  jest.isolateModules(() => ({ push } = jest.requireActual('./push')));
  return push!;
};
/**
 * A zero timeout fires after the pending promise callbacks, so the chained awaits in `listen` and
 * `hear` have finished by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
/**
 * There is no `date`, so `hear` builds ids such as "1 undefined tap". They still differ by
 * identifier and action.
 */
const response = (identifier: string, actionIdentifier = 'tap', userText?: string) =>
  ({
    actionIdentifier,
    userText,
    notification: { request: { identifier, content: { title: 'Hola', data: { type: 'sms' } } } },
  }) as unknown as NotificationResponse;
const notification = { title: 'Hola', data: { type: 'sms' } };

beforeEach(() => {
  jest.clearAllMocks();
  mockStore.clear();
});

test('the answer that opened the app counts once, also in its next run, and later ones each', async () => {
  mockPhone.getLastNotificationResponse.mockReturnValueOnce(response('1'));
  const push = startApp();
  const answered = jest.fn();
  const others = jest.fn();
  // Both follow before `listen` resumes from its first await, so the launch answer reaches both,
  // though only one set of listeners is added.
  const stopOthers = push.follow({ answered: others });
  const stop = push.follow({ answered });
  await settle();
  const [tell] = mockPhone.addNotificationResponseReceivedListener.mock.calls[0]!;
  tell(response('1'));
  tell(response('2', 'call_accept'));
  await settle();
  expect(answered.mock.calls).toEqual([
    [{ ...notification, action: null }],
    [{ ...notification, action: 'call_accept' }],
  ]);
  expect(others.mock.calls).toEqual(answered.mock.calls);
  expect(mockPhone.clearLastNotificationResponse).toHaveBeenCalled();
  stopOthers();
  stop();
  const [listener] = mockPhone.addNotificationResponseReceivedListener.mock.results;
  expect(listener!.value.remove).toHaveBeenCalled();

  // The new copy has no `latest` in memory. It drops this answer only because the stored id, "2
  // undefined call_accept", matches.
  mockPhone.getLastNotificationResponse.mockReturnValueOnce(response('2', 'call_accept'));
  const again = jest.fn();
  startApp().follow({ answered: again });
  await settle();
  expect(again).not.toHaveBeenCalled();
});

test('a reply is sent once, whether or not any screen is there', async () => {
  const push = startApp();
  const sent = jest.fn(async () => undefined);
  push.sendReplies(sent);
  const [, run] = mockTask.mock.calls[0]!;
  // The task also runs for each incoming notification, whose data arrives as a string.
  await run({ data: { notification: null, data: {} } });
  const raw = response('1', 'reply', 'Voy');
  // Without `data`, `notificationOf` has to parse `dataString`.
  const content = { title: 'Hola', dataString: '{"type":"sms"}' };
  const request = { ...raw.notification.request, content };
  await run({ data: { ...raw, notification: { request } } });
  expect(sent.mock.calls).toEqual([
    [{ ...notification, typed: 'Voy', id: expect.stringMatching(/^1 /) }],
  ]);
  expect(mockPhone.dismissNotificationAsync).toHaveBeenCalledWith('1');

  // The same reply now comes as the launch response. Its id is again "1 undefined reply", so
  // `hear` stops before sending.
  mockPhone.getLastNotificationResponse.mockReturnValueOnce(raw);
  push.follow({});
  await settle();
  expect(sent).toHaveBeenCalledTimes(1);
});

test('a button that opens the app is left to its screens', async () => {
  const push = startApp();
  push.sendReplies(jest.fn());
  const [, run] = mockTask.mock.calls[0]!;
  // `userText` is undefined here, so the task skips `hear`. Otherwise the id would be marked as
  // handled and the follower below would get nothing.
  await run({ data: response('3', 'call_accept') });
  mockPhone.getLastNotificationResponse.mockReturnValueOnce(response('3', 'call_accept'));
  const answered = jest.fn();
  push.follow({ answered });
  await settle();
  expect(answered).toHaveBeenCalledTimes(1);
});

test('nothing is followed any more when it was stopped before the start', async () => {
  // Unsubscribes while `listen` still awaits the library. It then finds no followers and adds no
  // listeners.
  startApp().follow({})();
  await settle();
  expect(mockPhone.addNotificationReceivedListener).not.toHaveBeenCalled();
});

test('the next person gets another address, once that of the last is given up', async () => {
  const push = startApp();
  const first = await push.deviceToken();
  expect(await push.deviceToken()).toBe(first);

  mockPhone.unregisterForNotificationsAsync.mockRejectedValueOnce(new Error('No line'));
  await push.giveUpAddress();
  mockPhone.unregisterForNotificationsAsync.mockRejectedValueOnce(new Error('No line'));
  await expect(push.deviceToken()).rejects.toThrow('No line');
  // Both calls find the flag set and share one run, the third after two failures. It stores a new
  // id, so the token changes from "for undefined" to "for id 1".
  const [second, third] = await Promise.all([push.deviceToken(), push.deviceToken()]);
  expect(second).not.toBe(first);
  expect(third).toBe(second);
  expect(mockPhone.unregisterForNotificationsAsync).toHaveBeenCalledTimes(3);
});
