import { isDevice } from 'expo-device';
import type { NotificationAction } from 'expo-notifications';

import { insidePreviewApp } from '@/core/build';

import { deviceToken, freeAddress, giveUpAddress, projectId } from './push-address';
import {
  follow,
  REPLY_TASK,
  sendReplies,
  type Follower,
  type PushNotification,
  type PushReply,
} from './push-answers';
import { loadPush } from './push-library';
import { randomId } from './random-id';

export type { PushAnswer } from './push-answers';

export type Push = {
  /** The id of the push project that this build gets notifications from, if one is configured. */
  projectId: string | null;
  /** False on an emulator, which has no push token. */
  isReachable: () => boolean;
  /** Creates an Android notification channel, always with high importance. */
  setChannel: (channel: { id: string; name: string; onLockScreen?: boolean }) => Promise<void>;
  /** Sets the buttons below notifications of one category. */
  setCategory: (id: string, buttons: NotificationAction[]) => Promise<void>;
  isAllowed: () => Promise<boolean>;
  askToAllow: () => Promise<boolean>;
  /** This device's push token. Throws if the push service can't be reached. */
  deviceToken: () => Promise<string>;
  /**
   * Also shows notifications that arrive while the app is in the foreground. `badge` tells whether
   * they set the app icon's badge. A later call replaces the setting.
   */
  showInFront: (rule: { badge: boolean }) => Promise<void>;
  /**
   * Subscribes to notifications until the returned function is called. The tap that launched the
   * app is delivered once, to the first subscribers.
   */
  follow: (follower: Follower) => () => void;
  /**
   * Sets the handler for replies typed into notifications. Call it at start-up, outside React:
   * while the app is closed, Android runs its JavaScript without any screen.
   */
  sendReplies: (send: (reply: PushReply) => Promise<void>) => void;
  setBadge: (count: number) => Promise<void>;
  /** Shows a local notification. A tap on it is delivered like any other. */
  show: (notification: PushNotification & { body: string }) => Promise<void>;
  /** Dismisses all of the app's notifications. */
  clear: () => Promise<void>;
  /**
   * Unregisters the push token, so that the phone stops getting a signed-out user's notifications
   * and calls. Retries until it succeeds.
   */
  giveUpAddress: () => Promise<void>;
  /**
   * Finishes a pending `giveUpAddress`, or throws. Await it before registering a token, which would
   * otherwise be unregistered too.
   */
  freeAddress: () => Promise<void>;
};

const phonePush: Push = {
  projectId,
  isReachable: () => isDevice,
  async setChannel({ id, name, onLockScreen }) {
    const { AndroidImportance, AndroidNotificationVisibility, setNotificationChannelAsync } =
      await loadPush();
    await setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.HIGH,
      lockscreenVisibility: onLockScreen ? AndroidNotificationVisibility.PUBLIC : undefined,
    });
  },
  async setCategory(id, buttons) {
    const { registerTaskAsync, setNotificationCategoryAsync } = await loadPush();
    await setNotificationCategoryAsync(id, buttons);
    if (buttons.some(({ textInput }) => textInput)) await registerTaskAsync(REPLY_TASK);
  },
  isAllowed: async () => (await (await loadPush()).getPermissionsAsync()).granted,
  askToAllow: async () => (await (await loadPush()).requestPermissionsAsync()).granted,
  deviceToken,
  async showInFront({ badge }) {
    (await loadPush()).setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: badge,
      }),
    });
  },
  follow,
  sendReplies,
  async setBadge(count) {
    const { getPresentedNotificationsAsync, setBadgeCountAsync } = await loadPush();
    // Setting the badge to 0 dismisses all notifications. Skip that while one of the app's own is
    // shown: it may be the only way to a reply that couldn't be sent.
    const shown = count > 0 ? [] : await getPresentedNotificationsAsync();
    if (shown.some(({ request }) => request.identifier.startsWith(OWN))) return;
    await setBadgeCountAsync(count);
  },
  async show(content) {
    const identifier = OWN + randomId();
    const trigger = { channelId: 'default' };
    await (await loadPush()).scheduleNotificationAsync({ identifier, content, trigger });
  },
  async clear() {
    await (await loadPush()).dismissAllNotificationsAsync();
  },
  giveUpAddress,
  freeAddress,
};

const OWN = 'own-';

/** The phone's notification functions. Null in Expo Go and in a browser. */
export const push: Push | null = insidePreviewApp ? null : phonePush;
