import type * as Real from 'expo-notifications';

/*
 * Mocks `expo-notifications`, which is all native code. The permission is granted. Tests call
 * `answer` to tap a notification or to reply to it.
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

/** Simulates a tap on a notification or on one of its buttons, or a reply typed into it. */
export const answer = (...what: Parameters<typeof response>) =>
  listeners.forEach((listener) => listener(response(...what)));

/** Makes the next start of the app look as if the user had tapped a notification. */
export const openWith = (data: object) => void (opening = response(data));
let opening: Real.NotificationResponse | null = null;

/** The notifications that the app itself has shown. */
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
