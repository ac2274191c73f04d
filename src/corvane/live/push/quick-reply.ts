import { api } from '@/core/api/client';
import { chatForm, type Chat } from '@/corvane/kit/messaging/chat-form';
import { sendSms } from '@/corvane/live/phone/api';

/** What a business notification says about the event behind it. */
export type BusinessPushData = {
  type?: string;
  contact_phone?: string | null;
  from?: string | null;
  phone?: string | null;
  company_number?: string | null;
  chat_type?: string;
  chat_group_id?: number | string | null;
  outgoing_person_id?: number | string | null;
};

export type QuickReply =
  | { kind: 'sms'; to: string; from: string; body: string }
  | { kind: 'chat'; chat: Chat; message: string };

/**
 * Builds the reply that a user typed into a notification. Null if the text is empty or the
 * notification can't be answered.
 */
export function buildQuickReply(data: BusinessPushData, text: string): QuickReply | null {
  const message = text.trim();
  const type = String(data.type ?? '');
  if (!message) return null;
  if (type.includes('sms') || type.includes('mms')) {
    const to = String(data.contact_phone ?? data.from ?? data.phone ?? '');
    return to ? { kind: 'sms', to, from: String(data.company_number ?? ''), body: message } : null;
  }
  if (!type.includes('chat')) return null;
  const isGroup = data.chat_type === 'group' && !!data.chat_group_id;
  const id = isGroup ? data.chat_group_id : data.outgoing_person_id;
  return id ? { kind: 'chat', chat: { id: String(id), isGroup }, message } : null;
}

/**
 * Sends a reply typed into a notification. A retry with the same `token` creates no duplicate.
 * Takes the notification's `space`, because another space, or none, may be active.
 */
export async function sendQuickReply(
  reply: QuickReply,
  token: string,
  space: unknown,
): Promise<void> {
  if (reply.kind === 'sms') {
    const { to, body, from } = reply;
    const data = await sendSms(to, body, from, null, token, space);
    if (!data?.success) throw Object.assign(new Error('Refused'), { data });
    return;
  }
  await api.post('admin/chat/send-message', chatForm(reply.chat, reply.message, token, space));
}
