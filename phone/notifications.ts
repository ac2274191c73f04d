import type * as Real from 'expo-notifications';

/*
 * The phone's notifications, in place of `expo-notifications`, whose every function is native. They are
 * allowed, as after a person has said yes. Tests say with `answer` what a person does with one.
 */

type Listener = (response: Real.NotificationResponse) => void;
const listeners = new Set<Listener>();

let count = 0;
const notification = (data: object) =>
  ({
    date: Date.now(),
    request: { identifier: `notification-${++count}`, content: { title: null, data } },
  }) as unknown as Real.Notification;

const response = (data: object, actionIdentifier = 'tap', userText?: string) =>
  ({
    notification: notification(data),
    actionIdentifier,
    userText,
  }) as Real.NotificationResponse;

/** A person taps a notification or one of its buttons, and may type an answer there. */
export const answer = (...what: Parameters<typeof response>) =>
  listeners.forEach((listener) => listener(response(...what)));

/** The notification whose tap opens the app that is started next. */
export const openWith = (data: object) => void (opening = response(data));
let opening: Real.NotificationResponse | null = null;

/** The app's own notifications that the person has not tapped yet. */
export const shown: Real.NotificationContentInput[] = [];

export const DEFAULT_ACTION_IDENTIFIER = 'tap';
export const AndroidImportance = { HIGH: 6 };
export const AndroidNotificationVisibility = { PUBLIC: 1 };
export const addNotificationReceivedListener = () => ({ remove: () => undefined });
export const addNotificationResponseReceivedListener = (listener: Listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
};
export const getLastNotificationResponse = () => opening;
export const clearLastNotificationResponse = () => void (opening = null);
export const dismissNotificationAsync = async () => undefined;
export const scheduleNotificationAsync = async ({ content }: Real.NotificationRequestInput) =>
  void shown.push(content);
export const getPresentedNotificationsAsync = async () => [];
export const getPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const getExpoPushTokenAsync = async () => ({ type: 'expo', data: 'ExponentPushToken[x]' });
export const setNotificationChannelAsync = async () => null;
export const setNotificationCategoryAsync = async () => undefined;
export const registerTaskAsync = async () => null;
export const setNotificationHandler = () => undefined;
export const setBadgeCountAsync = jest.fn(async () => true);
export const dismissAllNotificationsAsync = async () => undefined;
export const setAutoServerRegistrationEnabledAsync = async () => undefined;
export const unregisterForNotificationsAsync = async () => undefined;
