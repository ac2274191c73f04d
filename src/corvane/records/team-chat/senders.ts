/*
 * Finds a message's sender, name and picture among alternative fields, tried in a fixed order. Ids
 * become strings so that they can be compared with `Thread.me`: with only `user_id` 7 set, the
 * result is "7".
 */
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ChatMessage } from '@/corvane/kit/messaging/records';

export function messageSenderId(message: ChatMessage): string | null {
  const { person_id, outgoing_person_id, person, user_id, user } = message;
  const id = person_id ?? outgoing_person_id ?? person?.id ?? user_id ?? user?.id;
  return id == null ? null : String(id);
}

export function messageSenderName(message: ChatMessage): string | undefined {
  // One record is chosen as a whole, so a `person` without a name still hides `sender` and `user`.
  const record = message.person ?? message.sender ?? message.user;
  const { sender_name, person_name } = message;
  return fullName(record?.name, record?.lastname, sender_name || person_name || '') || undefined;
}

export function messageSenderAvatar(message: ChatMessage): string | undefined {
  const { outgoing_person, outgoingPerson, person, sender, user } = message;
  return personAvatarUrl(outgoing_person ?? outgoingPerson ?? person ?? sender ?? user);
}
