import type { ChatMessage, Id } from '@/corvane/kit/messaging/records';
import type { ReadReceipt, TypingPerson } from '@/corvane/live/chat-socket/events';

import type { Read, ReadOverlay } from './shown-messages';
import type { Thread } from './thread';

type Addressed = Pick<ChatMessage, 'chat_type' | 'chat_group_id' | 'incoming_person_id'> &
  Pick<ChatMessage, 'person_id' | 'outgoing_person_id'>;

/** Whether a message or read receipt from the chat socket belongs to the open thread. */
export function isOfThread(event: Addressed, { id, isGroup, me }: Thread): boolean {
  const { chat_type, chat_group_id, incoming_person_id: to } = event;
  if (isGroup) return (!chat_type || chat_type === 'group') && same(chat_group_id, id);
  if ((chat_type && chat_type !== 'individual') || chat_group_id) return false;

  // If an id is missing, it is enough that the sender or the recipient matches. Otherwise both must match.
  const from = event.person_id ?? event.outgoing_person_id;
  if (me === null || from == null || to == null) return same(from, id) || same(to, id);
  return (same(from, id) && same(to, me)) || (same(from, me) && same(to, id));
}

/** Whether a typing event is from another person in this thread. Some events don't name their chat. */
export function isTypingHere(event: TypingPerson, thread: Thread): boolean {
  const { user_id, chat_type, chat_group_id } = event;
  if (user_id == null || same(user_id, thread.me)) return false;
  if (!thread.isGroup) return same(user_id, thread.id) && !chat_group_id && chat_type !== 'group';
  return chat_type !== 'individual' && (!chat_group_id || same(chat_group_id, thread.id));
}

/** Whether a "stopped typing" event applies to this thread. One without user and chat always does. */
export function isStopHere(event: TypingPerson | undefined, thread: Thread): boolean {
  if (!event || (event.user_id == null && !event.chat_group_id)) return true;
  return isTypingHere({ ...event, user_id: event.user_id ?? thread.id }, thread);
}

/**
 * Applies a read receipt. Returns the same object if the receipt changes nothing in this thread.
 */
export function withReceipt(
  overlay: ReadOverlay,
  receipt: ReadReceipt,
  thread: Thread,
  ownIds: string[],
): ReadOverlay {
  const { user_id, read_at, message_ids } = receipt;
  if (!isOfThread(receipt, thread) || user_id == null || same(user_id, thread.me)) return overlay;

  const read: Read = { person_id: user_id, read_at: read_at || new Date().toISOString() };
  const ids = message_ids?.length ? message_ids.map(String) : ownIds;
  const unread = ids.filter(
    (id) => !overlay[id]?.some(({ person_id }) => same(person_id, user_id)),
  );
  if (!unread.length) return overlay;
  return {
    ...overlay,
    ...Object.fromEntries(unread.map((id) => [id, [...(overlay[id] ?? []), read]])),
  };
}

const same = (one: Id | null | undefined, other: Id | null) =>
  one != null && other !== null && String(one) === String(other);
