import type { Notification, NotificationContent, NotificationResponse } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { loadPush } from './push-library';
import { secureStore } from './secure-store';

export type PushNotification = { title: string | null; data: Record<string, unknown> };

/** A notification that was answered by a tap, or by one of its buttons. */
export type PushAnswer = PushNotification & { action: string | null };

/** A text that was typed into a notification. No other has its `id`, which is the same whoever tells of it. */
export type PushReply = PushNotification & { typed: string; id: string };

export type Follower = {
  received?: (notification: PushNotification) => void;
  answered?: (answer: PushAnswer) => void;
};

const followers = new Set<Follower>();
let stopListening: (() => void) | undefined;

export function follow(follower: Follower): () => void {
  followers.add(follower);
  // Without notifications the app works as before.
  listen().catch((failure) => console.warn('No notifications', failure));
  return () => {
    followers.delete(follower);
    if (followers.size === 0) stopListening?.();
  };
}

/** The task that the phone runs for what is typed into a notification while the app isn't in front. */
export const REPLY_TASK = 'notification-replies';
let sendReply: ((reply: PushReply) => Promise<void>) | undefined;

export function sendReplies(send: (reply: PushReply) => Promise<void>): void {
  sendReply = send;
  defineTask<NotificationResponse | object>(REPLY_TASK, async ({ data }) => {
    // It also runs for notifications that arrive, and for buttons that open the app, which hears of them itself.
    if ('userText' in data && data.userText) await hear(data);
  });
}

async function listen() {
  const notifications = await loadPush();
  if (stopListening || followers.size === 0) return;
  const take = (response: NotificationResponse) => {
    notifications.clearLastNotificationResponse();
    void hear(response);
  };
  const listeners = [
    notifications.addNotificationReceivedListener((notification) =>
      followers.forEach(({ received }) => received?.(notificationOf(notification))),
    ),
    notifications.addNotificationResponseReceivedListener(take),
  ];
  stopListening = () => {
    listeners.forEach((listener) => listener.remove());
    stopListening = undefined;
  };
  const opening = notifications.getLastNotificationResponse();
  if (opening) take(opening);
}

/** Under this the phone keeps which answer was the latest, also for the next run. */
const ANSWERED = 'answered_notification';
let latest: string | null = null;
let recalled: Promise<void> | undefined;

/**
 * Takes in an answer, once. The phone may tell of it in several ways, and of the one that opened the app
 * once more when it had ended the app since then.
 */
async function hear({ notification, actionIdentifier, userText }: NotificationResponse) {
  recalled ??= secureStore.get(ANSWERED).then(
    (id) => void (latest = id),
    () => undefined,
  );
  await recalled;
  const { identifier } = notification.request;
  // A newer notification about the same thing may bear the same name.
  const id = `${identifier} ${notification.date} ${actionIdentifier}`;
  if (id === latest) return;
  latest = id;
  secureStore.set(ANSWERED, id).catch(() => undefined);
  const notifications = await loadPush();
  const told = notificationOf(notification);
  if (userText) {
    await sendReply?.({ ...told, typed: userText, id });
    // Until it goes, the phone shows it as still sending what was typed.
    await notifications.dismissNotificationAsync(identifier).catch(() => undefined);
    return;
  }
  const tapped = actionIdentifier === notifications.DEFAULT_ACTION_IDENTIFIER;
  const answer = { ...told, action: tapped ? null : actionIdentifier };
  followers.forEach(({ answered }) => answered?.(answer));
}

/** A task gets the notification's data as it was sent: in one text. */
const notificationOf = ({ request }: Notification): PushNotification => {
  const content: NotificationContent & { dataString?: string } = request.content;
  return { title: content.title, data: content.data ?? JSON.parse(content.dataString ?? '{}') };
};
