import * as Notifications from 'expo-notifications';

import { push } from './push';

jest.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  addNotificationReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  dismissNotificationAsync: jest.fn(async () => undefined),
}));

const phone = jest.mocked(Notifications);
const settle = () => new Promise((resolve) => setTimeout(resolve));
const response = (identifier: string, actionIdentifier = 'tap', userText?: string) =>
  ({
    actionIdentifier,
    userText,
    notification: { request: { identifier, content: { title: 'Hola', data: { type: 'sms' } } } },
  }) as unknown as Notifications.NotificationResponse;

test('the answer that opened the app counts once, later ones each', async () => {
  phone.getLastNotificationResponse.mockReturnValueOnce(response('1'));
  const answered = jest.fn();
  const others = jest.fn();
  const stopOthers = push!.follow({ answered: others });
  const stop = push!.follow({ answered });
  await settle();
  const [tell] = phone.addNotificationResponseReceivedListener.mock.calls[0]!;
  tell(response('1'));
  tell(response('2', 'reply', 'Voy'));

  const notice = { title: 'Hola', data: { type: 'sms' } };
  expect(answered.mock.calls).toEqual([
    [{ ...notice, action: null, typed: null }],
    [{ ...notice, action: 'reply', typed: 'Voy' }],
  ]);
  expect(phone.clearLastNotificationResponse).toHaveBeenCalled();

  expect(others.mock.calls).toEqual(answered.mock.calls);

  stopOthers();
  stop();
  const [listener] = phone.addNotificationResponseReceivedListener.mock.results;
  expect(listener!.value.remove).toHaveBeenCalled();
});

test('what opened the app once is not told again to its next run', async () => {
  phone.getLastNotificationResponse.mockReturnValueOnce(response('2', 'reply'));
  const answered = jest.fn();
  const stop = push!.follow({ answered });
  await settle();
  expect(phone.getLastNotificationResponse).toHaveBeenCalledTimes(2);
  expect(answered).not.toHaveBeenCalled();
  stop();
});

test('nothing is followed any more when it was stopped before the start', async () => {
  phone.addNotificationReceivedListener.mockClear();
  push!.follow({})();
  await settle();
  expect(phone.addNotificationReceivedListener).not.toHaveBeenCalled();
});
