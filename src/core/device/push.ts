import { isDevice } from 'expo-device';
import type { Notification, NotificationAction, NotificationResponse } from 'expo-notifications';

import { build, insidePreviewApp } from '@/core/build';

import { secureStore } from './secure-store';

type PushNotice = { title: string | null; data: Record<string, unknown> };

/** A notice that was answered: by a tap, or by one of its buttons with or without a typed text. */
export type PushAnswer = PushNotice & { action: string | null; typed: string | null };

export type Push = {
  /** The project whose notices this build receives, if one is configured. */
  projectId: string | null;
  /** An emulator has no address that notices could be sent to. */
  isReachable: () => boolean;
  /** How the phone treats the notices of one kind. They are always loud. */
  setChannel: (channel: { id: string; name: string; onLockScreen?: boolean }) => Promise<void>;
  /** The buttons under the notices of one kind. */
  setCategory: (id: string, buttons: NotificationAction[]) => Promise<void>;
  isAllowed: () => Promise<boolean>;
  askToAllow: () => Promise<boolean>;
  /** Where notices for this device are sent. Fails when the push service doesn't tell. */
  deviceToken: () => Promise<string>;
  /** Shows notices also while the app is in front. The phone keeps one such rule: the last. */
  showInFront: (rule: { badge: boolean }) => Promise<void>;
  /**
   * Follows notices until the returned function is called. The answer that opened the app counts
   * too, once, for all who follow from the start.
   */
  follow: (on: {
    received?: (notice: PushNotice) => void;
    answered?: (answer: PushAnswer) => void;
  }) => () => void;
  setBadge: (count: number) => Promise<void>;
  /** Shows a notice of the app's own. A tap on it is told like on any other. */
  show: (notice: PushNotice & { body: string }) => Promise<void>;
  /** Takes away all notices that the phone still shows. */
  clear: () => Promise<void>;
  /** Gives up the address at which this phone gets notices and calls. The next person gets a new one. */
  giveUpAddress: () => Promise<void>;
  /** Does so now where that couldn't be done before the app ended. */
  resume: () => Promise<void>;
};

type Follower = Parameters<Push['follow']>[0];

/** Loaded at first use: the framework's preview app complains when it is loaded at all. */
const load = async (): Promise<typeof import('expo-notifications')> =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('expo-notifications');

const projectId = build.pushProjectId ?? null;

const phonePush: Push = {
  projectId,
  isReachable: () => isDevice,
  async setChannel({ id, name, onLockScreen }) {
    const { AndroidImportance, AndroidNotificationVisibility, setNotificationChannelAsync } =
      await load();
    await setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.HIGH,
      lockscreenVisibility: onLockScreen ? AndroidNotificationVisibility.PUBLIC : undefined,
    });
  },
  async setCategory(id, buttons) {
    await (await load()).setNotificationCategoryAsync(id, buttons);
  },
  isAllowed: async () => (await (await load()).getPermissionsAsync()).granted,
  askToAllow: async () => (await (await load()).requestPermissionsAsync()).granted,
  async deviceToken() {
    await givingUp;
    if (await isLeft()) await giveUp();
    const { getExpoPushTokenAsync } = await load();
    return String((await getExpoPushTokenAsync(projectId ? { projectId } : {})).data);
  },
  async showInFront({ badge }) {
    (await load()).setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: badge,
      }),
    });
  },
  follow(follower) {
    followers.add(follower);
    // Without notices the app works as before.
    listen().catch((failure) => console.warn('No notices', failure));
    return () => {
      followers.delete(follower);
      if (followers.size === 0) stopListening?.();
    };
  },
  async setBadge(count) {
    await (await load()).setBadgeCountAsync(Math.max(0, count));
  },
  async show(content) {
    const trigger = { channelId: 'default' };
    await (await load()).scheduleNotificationAsync({ content, trigger });
  },
  async clear() {
    await (await load()).dismissAllNotificationsAsync();
  },
  async giveUpAddress() {
    await secureStore.set(LEFT_ADDRESS, 'yes');
    givingUp = tryToGiveUp();
    await givingUp;
  },
  async resume() {
    if (await isLeft()) await tryToGiveUp();
  },
};

/** Under this the phone notes that it still has the address of who has signed out. */
const LEFT_ADDRESS = 'push_address_left';
const isLeft = async () => (await secureStore.get(LEFT_ADDRESS)) !== null;
const NEXT_TRY_MS = 30_000;

/** An address that is asked for before the last one is gone would go with it. */
let givingUp: Promise<void> | undefined;

async function giveUp() {
  const { setAutoServerRegistrationEnabledAsync, unregisterForNotificationsAsync } = await load();
  // Else the next start has notices for the old address sent to the new one.
  await setAutoServerRegistrationEnabledAsync(false);
  await unregisterForNotificationsAsync();
  await secureStore.delete(LEFT_ADDRESS);
}

/** Without a line the phone still gets the notices and calls of who has left: it is tried until it works. */
const tryToGiveUp = (): Promise<void> =>
  giveUp().catch(() => void setTimeout(() => void phonePush.resume(), NEXT_TRY_MS));

/** Under this the phone keeps which answer was the latest, also for the next run. */
const ANSWERED = 'answered_notice';

const followers = new Set<Follower>();
let stopListening: (() => void) | undefined;

async function listen() {
  const notifications = await load();
  // An app that the phone had ended hears once more of the answer that opened it back then.
  let latest = await secureStore.get(ANSWERED).catch(() => null);
  if (stopListening || followers.size === 0) return;
  const answer = ({ notification, actionIdentifier, userText }: NotificationResponse) => {
    notifications.clearLastNotificationResponse();
    // The phone may tell of the answer that opened the app in both ways.
    const { identifier } = notification.request;
    // A newer notice about the same thing may bear the same name.
    const id = `${identifier} ${notification.date} ${actionIdentifier}`;
    if (id === latest) return;
    latest = id;
    secureStore.set(ANSWERED, id).catch(() => undefined);
    // Until it goes, the phone shows it as still sending what was typed.
    if (userText) notifications.dismissNotificationAsync(identifier).catch(() => undefined);
    const tapped = actionIdentifier === notifications.DEFAULT_ACTION_IDENTIFIER;
    const told = {
      ...noticeOf(notification),
      action: tapped ? null : actionIdentifier,
      typed: userText ?? null,
    };
    followers.forEach(({ answered }) => answered?.(told));
  };
  const listeners = [
    notifications.addNotificationReceivedListener((notice) =>
      followers.forEach(({ received }) => received?.(noticeOf(notice))),
    ),
    notifications.addNotificationResponseReceivedListener(answer),
  ];
  stopListening = () => {
    listeners.forEach((listener) => listener.remove());
    stopListening = undefined;
  };
  const opening = notifications.getLastNotificationResponse();
  if (opening) answer(opening);
}

const noticeOf = ({ request: { content } }: Notification): PushNotice => ({
  title: content.title,
  data: content.data ?? {},
});

/** The phone's notices. Null where there are none: in the preview app and in a browser. */
export const push: Push | null = insidePreviewApp ? null : phonePush;
