/*
 * Finds the name and picture to show for people in a chat, preferring the participants and falling
 * back on what the messages themselves say.
 */
import type { ChatMessage } from '@/corvane/kit/messaging/records';

import type { ParticipantEntry } from './answers';
import { messageSenderAvatar, messageSenderId, messageSenderName } from './senders';

export type Participants = Record<string, ParticipantEntry>;

/** The other person's name in a direct chat, from its participants or messages. */
export function nameOfOther(
  id: string,
  participants: Participants,
  messages: ChatMessage[],
): string | undefined {
  // A function, so the messages are searched only if the participants give no name.
  const said = () => messages.filter((message) => messageSenderId(message) === id);
  return participants[id]?.name || said().map(messageSenderName).find(Boolean);
}

export function senderOf(message: ChatMessage, participants: Participants) {
  // A message without a sender id looks up the empty key.
  const { name, avatar } = participants[messageSenderId(message) ?? ''] ?? {};
  return {
    name: name || messageSenderName(message),
    avatar: avatar || messageSenderAvatar(message),
  };
}
