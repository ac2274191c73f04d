import { isDevice } from 'expo-device';
import type {
  Notification,
  NotificationAction,
  NotificationContent,
  NotificationResponse,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { build, insidePreviewApp } from '@/core/build';

import { randomId } from './random-id';
import { secureStore } from './secure-store';

type PushNotice = { title: string | null; data: Record<string, unknown> };

/** A notice that was answered by a tap, or by one of its buttons. */
export type PushAnswer = PushNotice & { action: string | null };

/** A text that was typed into a notice. No other has its `id`, which is the same whoever tells of it. */
export type PushReply = PushNotice & { typed: string; id: string };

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
  /**
   * Has texts sent that are typed into notices, also while the app is closed: the phone then runs its
   * script without any screen, so this has to be said as the script starts.
   */
  sendReplies: (send: (reply: PushReply) => Promise<void>) => void;
  setBadge: (count: number) => Promise<void>;
  /** Shows a notice of the app's own. A tap on it is told like on any other. */
  show: (notice: PushNotice & { body: string }) => Promise<void>;
  /** Takes away all notices that the phone still shows. */
  clear: () => Promise<void>;
  /**
   * Gives up the address at which this phone gets notices and calls. Without a line it is tried until it
   * works: the phone would still get those of who has left.
   */
  giveUpAddress: () => Promise<void>;
  /** Has the address of who has left given up by now, or fails. An address that is used before goes, too. */
  freeAddress: () => Promise<void>;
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
    const { registerTaskAsync, setNotificationCategoryAsync } = await load();
    await setNotificationCategoryAsync(id, buttons);
    if (buttons.some(({ textInput }) => textInput)) await registerTaskAsync(REPLY_TASK);
  },
  isAllowed: async () => (await (await load()).getPermissionsAsync()).granted,
  askToAllow: async () => (await (await load()).requestPermissionsAsync()).granted,
  async deviceToken() {
    await phonePush.freeAddress();
    const { getExpoPushTokenAsync, setAutoServerRegistrationEnabledAsync } = await load();
    const deviceId = (await secureStore.get(ADDRESS_ID)) ?? undefined;
    const address = await getExpoPushTokenAsync({ deviceId, projectId: projectId ?? undefined });
    // The library would keep it up to date under the phone's own id. Each start asks for it anyway.
    await setAutoServerRegistrationEnabledAsync(false);
    return String(address.data);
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
  sendReplies(send) {
    sendReply = send;
    defineTask<NotificationResponse | object>(REPLY_TASK, async ({ data }) => {
      // It also runs for notices that arrive, and for buttons that open the app, which hears of them itself.
      if ('userText' in data && data.userText) await hear(data);
    });
  },
  async setBadge(count) {
    const { getPresentedNotificationsAsync, setBadgeCountAsync } = await load();
    // Zero takes all notices away. One of the app's own may hold what is nowhere else.
    const shown = count > 0 ? [] : await getPresentedNotificationsAsync();
    if (shown.some(({ request }) => request.identifier.startsWith(OWN))) return;
    await setBadgeCountAsync(count);
  },
  async show(content) {
    const identifier = OWN + randomId();
    const trigger = { channelId: 'default' };
    await (await load()).scheduleNotificationAsync({ identifier, content, trigger });
  },
  async clear() {
    await (await load()).dismissAllNotificationsAsync();
  },
  async giveUpAddress() {
    await secureStore.set(LEFT_ADDRESS, 'yes');
    await giveUp().catch(() => undefined);
  },
  async freeAddress() {
    if ((await secureStore.get(LEFT_ADDRESS)) !== null) await giveUp();
  },
};

const OWN = 'own-';

/** Under its own id the phone would get the same address for each person. This names the id to use instead. */
const ADDRESS_ID = 'push_address_id';
/** Under this it notes that it still has the address of who has signed out. */
const LEFT_ADDRESS = 'push_address_left';
const NEXT_TRY_MS = 30_000;

let givingUp: Promise<void> | undefined;
let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Once at a time: begun again, it would take the next address along. */
function giveUp(): Promise<void> {
  const end = async () => {
    clearTimeout(nextTry);
    try {
      await (await load()).unregisterForNotificationsAsync();
      await secureStore.set(ADDRESS_ID, randomId());
      await secureStore.delete(LEFT_ADDRESS);
    } catch (failure) {
      nextTry = setTimeout(() => void phonePush.freeAddress().catch(() => undefined), NEXT_TRY_MS);
      throw failure;
    } finally {
      givingUp = undefined;
    }
  };
  givingUp ??= end();
  return givingUp;
}

/** The task that the phone runs for what is typed into a notice while the app isn't in front. */
const REPLY_TASK = 'notice-replies';
let sendReply: Parameters<Push['sendReplies']>[0] | undefined;

/** Under this the phone keeps which answer was the latest, also for the next run. */
const ANSWERED = 'answered_notice';
let latest: string | null = null;
let recalled: Promise<void> | undefined;

const followers = new Set<Follower>();
let stopListening: (() => void) | undefined;

async function listen() {
  const notifications = await load();
  if (stopListening || followers.size === 0) return;
  const take = (response: NotificationResponse) => {
    notifications.clearLastNotificationResponse();
    void hear(response);
  };
  const listeners = [
    notifications.addNotificationReceivedListener((notice) =>
      followers.forEach(({ received }) => received?.(noticeOf(notice))),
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
  // A newer notice about the same thing may bear the same name.
  const id = `${identifier} ${notification.date} ${actionIdentifier}`;
  if (id === latest) return;
  latest = id;
  secureStore.set(ANSWERED, id).catch(() => undefined);
  const notifications = await load();
  const notice = noticeOf(notification);
  if (userText) {
    await sendReply?.({ ...notice, typed: userText, id });
    // Until it goes, the phone shows it as still sending what was typed.
    await notifications.dismissNotificationAsync(identifier).catch(() => undefined);
    return;
  }
  const tapped = actionIdentifier === notifications.DEFAULT_ACTION_IDENTIFIER;
  const answer = { ...notice, action: tapped ? null : actionIdentifier };
  followers.forEach(({ answered }) => answered?.(answer));
}

/** A task gets the notice's data as it was sent: in one text. */
const noticeOf = ({ request }: Notification): PushNotice => {
  const content: NotificationContent & { dataString?: string } = request.content;
  return { title: content.title, data: content.data ?? JSON.parse(content.dataString ?? '{}') };
};

/** The phone's notices. Null where there are none: in the preview app and in a browser. */
export const push: Push | null = insidePreviewApp ? null : phonePush;
