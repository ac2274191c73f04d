import type { Notification, NotificationContent, NotificationResponse } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { loadPush } from './push-library';
import { secureStore } from './secure-store';

export type PushNotification = { title: string | null; data: Record<string, unknown> };

/** A notification that the user tapped. `action` names the button, or is null for a plain tap. */
export type PushAnswer = PushNotification & { action: string | null };

/**
 * A reply typed into a notification. `id` is unique, and the same however often Android reports the
 * reply.
 */
export type PushReply = PushNotification & { typed: string; id: string };

export type Follower = {
  received?: (notification: PushNotification) => void;
  answered?: (answer: PushAnswer) => void;
};

const followers = new Set<Follower>();
let stopListening: (() => void) | undefined;

export function follow(follower: Follower): () => void {
  followers.add(follower);
  // The app works without notifications, so only log the error.
  listen().catch((failure) => console.warn('No notifications', failure));
  return () => {
    followers.delete(follower);
    if (followers.size === 0) stopListening?.();
  };
}

/** The background task that Android runs for a reply typed into a notification. */
export const REPLY_TASK = 'notification-replies';
let sendReply: ((reply: PushReply) => Promise<void>) | undefined;

export function sendReplies(send: (reply: PushReply) => Promise<void>): void {
  sendReply = send;
  defineTask<NotificationResponse | object>(REPLY_TASK, async ({ data }) => {
    // Android also runs this task for incoming notifications and tapped buttons. The listeners
    // handle those.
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

/** Storage key of the last handled response's id, to detect a duplicate after a restart. */
const ANSWERED = 'answered_notification';
let latest: string | null = null;
let recalled: Promise<void> | undefined;

/**
 * Handles a notification response once. Android may report it through several listeners, and again
 * after restarting the app.
 */
async function hear({ notification, actionIdentifier, userText }: NotificationResponse) {
  recalled ??= secureStore.get(ANSWERED).then(
    (id) => void (latest = id),
    () => undefined,
  );
  await recalled;
  const { identifier } = notification.request;
  // Include the date: a newer notification on the same subject may reuse the identifier.
  const id = `${identifier} ${notification.date} ${actionIdentifier}`;
  if (id === latest) return;
  latest = id;
  secureStore.set(ANSWERED, id).catch(() => undefined);
  const notifications = await loadPush();
  const told = notificationOf(notification);
  if (userText) {
    await sendReply?.({ ...told, typed: userText, id });
    // Android shows the reply as still sending until the notification is dismissed.
    await notifications.dismissNotificationAsync(identifier).catch(() => undefined);
    return;
  }
  const tapped = actionIdentifier === notifications.DEFAULT_ACTION_IDENTIFIER;
  const answer = { ...told, action: tapped ? null : actionIdentifier };
  followers.forEach(({ answered }) => answered?.(answer));
}

/** A background task gets the notification's data as a JSON string, in `dataString`. */
const notificationOf = ({ request }: Notification): PushNotification => {
  const content: NotificationContent & { dataString?: string } = request.content;
  return { title: content.title, data: content.data ?? JSON.parse(content.dataString ?? '{}') };
};
