import type * as Real from 'expo-notifications';

/*
 * The phone's notices, in place of `expo-notifications`, whose every function is native. They are
 * allowed, as after a person has said yes. Tests send some with `notify` and `answer`.
 */

type Listener<News> = (news: News) => void;
const received = new Set<Listener<Real.Notification>>();
const answered = new Set<Listener<Real.NotificationResponse>>();
const listenWith =
  <News>(listeners: Set<Listener<News>>) =>
  (listener: Listener<News>) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  };

let count = 0;
const notice = (data: object, title: string | null) =>
  ({
    date: Date.now(),
    request: { identifier: `notice-${++count}`, content: { title, data } },
  }) as unknown as Real.Notification;

/** A notice arrives while the app is in front. */
export const notify = (data: object, title: string | null = null) =>
  received.forEach((listener) => listener(notice(data, title)));

/** A person taps a notice or one of its buttons, and may type an answer there. */
export const answer = (data: object, actionIdentifier = 'tap', userText?: string) =>
  answered.forEach((listener) =>
    listener({ notification: notice(data, null), actionIdentifier, userText }),
  );

export const DEFAULT_ACTION_IDENTIFIER = 'tap';
export const AndroidImportance = { HIGH: 6 };
export const AndroidNotificationVisibility = { PUBLIC: 1 };
export const addNotificationReceivedListener = listenWith(received);
export const addNotificationResponseReceivedListener = listenWith(answered);
export const getLastNotificationResponse = () => null;
export const clearLastNotificationResponse = () => undefined;
export const getPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const getExpoPushTokenAsync = async () => ({ type: 'expo', data: 'ExponentPushToken[x]' });
export const setNotificationChannelAsync = async () => null;
export const setNotificationCategoryAsync = async () => undefined;
export const setNotificationHandler = () => undefined;
export const setBadgeCountAsync = jest.fn(async () => true);
