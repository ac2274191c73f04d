import { api, CHANGES_NOTHING } from '@/core/api/client';
import { isUnanswered } from '@/core/api/errors';
import { getLastPerson, getToken } from '@/core/api/storage';
import { showAlert, type DialogButton } from '@/core/device/dialogs';
import { isInForeground } from '@/core/device/foreground';
import { push } from '@/core/device/push';
import { describeSendFailure } from '@/corvane/live/phone/send-failure';

import { deviceId } from './device-id';
import {
  buildQuickReply,
  sendQuickReply,
  type BusinessPushData,
  type QuickReply,
} from './quick-reply';

type PersonId = number | string | null;

const REPLY_CATEGORY = 'message_reply';
const LONGEST_ERROR = 255;

/** Shows business notifications even while the app is open, and their number on the app's icon. */
export function showBusinessNotifications(): void {
  push?.showInFront({ badge: true }).catch(() => undefined);
}

export function setBadgeCount(count: number): void {
  push?.setBadge(Math.max(0, count)).catch(() => undefined);
}

/** Sends the server this phone's push token, and whether registering for incoming calls worked. */
export async function reportVoipRegistration(
  personId: PersonId,
  status: 'unsupported' | 'failed',
  error?: unknown,
): Promise<void> {
  if (personId === null) return;
  const voip_error = error
    ? String((error as Error).message ?? error).slice(0, LONGEST_ERROR)
    : undefined;
  await sendToken(personId, { voip_status: status, voip_error });
}

/**
 * Asks for the notification permission if needed, and sends this phone's push token to the server.
 */
export async function registerPushToken(personId: PersonId): Promise<void> {
  if (!push || personId === null || !push.isReachable()) return;
  try {
    await push.setChannel({ id: 'default', name: 'Default', onLockScreen: true });
    await setCategories().catch(() => undefined);
    if (!(await push.isAllowed()) && !(await push.askToAllow())) return;
  } catch {
    return;
  }
  await sendToken(personId);
}

/** Subscribes to taps on notifications. Returns the unsubscribe function. */
export function addNotificationListeners(
  onOpen: (data: BusinessPushData, title: string | null) => void,
): () => void {
  const stop = push?.follow({
    answered: ({ data, title }) =>
      data.unsent ? void askItsWriter(data as Unsent) : onOpen(data, title),
  });
  return () => stop?.();
}

/** Sets up the sending of replies that are typed into notifications. Call when the bundle loads. */
export const sendQuickReplies = (): void =>
  push?.sendReplies(async ({ data, typed, id }) => {
    const reply = buildQuickReply(data, typed);
    if (!reply) return;
    await sendOrTell({
      reply,
      token: id,
      space: data.workstation_id,
      writer: await getLastPerson(),
    });
  });

/** A typed reply. Only its `writer` may see it again; `space` is the notification's space. */
type Typed = { reply: QuickReply; token: string; space: unknown; writer: string | null };
type Unsent = { type: 'unsent_reply'; unsent: Typed; title: string; reason: string };

/**
 * Sends a typed reply. The text is stored nowhere else, so after a failure it is offered for a
 * retry.
 */
async function sendOrTell(typed: Typed): Promise<void> {
  try {
    await sendQuickReply(typed.reply, typed.token, typed.space);
  } catch (failure) {
    const title = isUnanswered(failure)
      ? 'Your reply may not have arrived'
      : 'Your reply was not sent';
    const reason = describeSendFailure(failure);
    const unsent: Unsent = { type: 'unsent_reply', unsent: typed, title, reason };
    // The failure may be an ended session, so check for a token before showing the dialog.
    if (isInForeground() && (await getToken())) askToSendAgain(unsent);
    else await keep(unsent);
  }
}

/**
 * Keeps an unsent reply in a notification, which survives the app being killed. The notification
 * doesn't show the reply's text.
 */
const keep = (unsent: Unsent): Promise<void> =>
  push!.show({ title: unsent.title, body: 'Tap to read it and try again.', data: unsent });

/** Offers the retry only to the reply's writer: another user may have signed in since. */
async function askItsWriter(unsent: Unsent): Promise<void> {
  if (unsent.unsent.writer === (await getLastPerson())) askToSendAgain(unsent);
}

function askToSendAgain(unsent: Unsent): void {
  const { unsent: typed, title, reason } = unsent;
  const buttons: DialogButton[] = [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Try again', onPress: () => void sendOrTell(typed) },
  ];
  // If the session ends while the dialog is open, keep the reply in a notification.
  showAlert(title, `“${textOf(typed.reply)}”\n\n${reason}`, buttons, () => void keep(unsent));
}

const textOf = (reply: QuickReply) => (reply.kind === 'sms' ? reply.body : reply.message);

async function sendToken(personId: PersonId, more = {}): Promise<void> {
  try {
    const token = await push?.deviceToken();
    if (!token) return;
    const device = { token, person_admin_id: personId, device_id: await deviceId(), ...more };
    await api.post('admin/register-device-token', device, CHANGES_NOTHING);
  } catch {
    // Ignore the error: only notifications are missing, and the next registration tries again.
  }
}

async function setCategories(): Promise<void> {
  await push?.setCategory(REPLY_CATEGORY, [
    {
      identifier: 'reply',
      buttonTitle: 'Reply',
      textInput: { submitButtonTitle: 'Send', placeholder: 'Type a reply…' },
      options: { opensAppToForeground: false },
    },
  ]);
  await push?.setCategory('incoming_call', [
    { identifier: 'call_accept', buttonTitle: 'Accept', options: { opensAppToForeground: true } },
  ]);
}
