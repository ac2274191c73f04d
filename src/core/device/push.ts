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
  /** The project whose notifications this build receives, if one is configured. */
  projectId: string | null;
  /** An emulator has no address that notifications could be sent to. */
  isReachable: () => boolean;
  /** How the phone treats the notifications of one kind. They are always loud. */
  setChannel: (channel: { id: string; name: string; onLockScreen?: boolean }) => Promise<void>;
  /** The buttons under the notifications of one kind. */
  setCategory: (id: string, buttons: NotificationAction[]) => Promise<void>;
  isAllowed: () => Promise<boolean>;
  askToAllow: () => Promise<boolean>;
  /** Where notifications for this device are sent. Fails when the push service doesn't tell. */
  deviceToken: () => Promise<string>;
  /** Shows notifications also while the app is in front. The phone keeps one such rule: the last. */
  showInFront: (rule: { badge: boolean }) => Promise<void>;
  /**
   * Follows notifications until the returned function is called. The answer that opened the app counts
   * too, once, for all who follow from the start.
   */
  follow: (follower: Follower) => () => void;
  /**
   * Has texts sent that are typed into notifications, also while the app is closed: the phone then runs its
   * script without any screen, so this has to be said as the script starts.
   */
  sendReplies: (send: (reply: PushReply) => Promise<void>) => void;
  setBadge: (count: number) => Promise<void>;
  /** Shows a notification of the app's own. A tap on it is told like on any other. */
  show: (notification: PushNotification & { body: string }) => Promise<void>;
  /** Takes away all notifications that the phone still shows. */
  clear: () => Promise<void>;
  /**
   * Gives up the address at which this phone gets notifications and calls. Without a line it is tried until it
   * works: the phone would still get those of who has left.
   */
  giveUpAddress: () => Promise<void>;
  /** Has the address of who has left given up by now, or fails. An address that is used before goes, too. */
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
    // Zero takes all notifications away. One of the app's own may hold what is nowhere else.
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

/** The phone's notifications. Null where there are none: in the preview app and in a browser. */
export const push: Push | null = insidePreviewApp ? null : phonePush;
