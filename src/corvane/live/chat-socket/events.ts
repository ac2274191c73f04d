import type { ChatMessage, Id } from '@/corvane/kit/messaging/records';

import type { ChatRoomTarget } from './rooms';

type IncomingMessage = ChatMessage | { message: ChatMessage };

/** Where something happened, as far as an event says it. */
type RoomFields = {
  chat_type?: 'group' | 'individual';
  chat_group_id?: Id | null;
  incoming_person_id?: Id | null;
  outgoing_person_id?: Id | null;
};

export type TypingPerson = RoomFields & { user_id?: Id };

export type ReadReceipt = RoomFields & {
  /** Who has read. */
  user_id?: Id;
  read_at?: string;
  /** Empty or absent: every message. */
  message_ids?: Id[];
};

/**
 * What the app hears. "connect" is the connection itself, the first one and each one after it; from
 * "registered" on the server knows who listens, and nothing is missed any more.
 */
export type ChatEvents = {
  connect: () => void;
  registered: () => void;
  presence_state: (state: { online?: Id[]; last_seen?: Record<string, string> }) => void;
  presence_update: (change: { person_id?: Id; online?: boolean; at?: string }) => void;
  receive_message: (message: IncomingMessage) => void;
  new_message_notification: (message: IncomingMessage) => void;
  user_typing: (who: TypingPerson) => void;
  user_typing_notification: (who: TypingPerson) => void;
  user_stopped_typing: (who?: TypingPerson) => void;
  user_stopped_typing_notification: (who?: TypingPerson) => void;
  message_read: (receipt: ReadReceipt) => void;
  messages_read_notification: (receipt: ReadReceipt) => void;
};

/** What the app says. */
export type ChatCalls = {
  register_user: (person: { user_id: number; auth_token: string | null }) => void;
  join_room: (target: ChatRoomTarget) => void;
  leave_room: (room: { room_id: string }) => void;
  typing_start: (target: ChatRoomTarget & { user_id: number }) => void;
  typing_stop: (target: ChatRoomTarget & { user_id: number }) => void;
  message_read: (target: ChatRoomTarget & { user_id: number; read_at: string }) => void;
  get_presence: () => void;
};

/** A message as the chat socket brings it: bare, or wrapped in a record of its own. */
export function unwrapIncomingMessage(payload: IncomingMessage): ChatMessage {
  const { message } = payload;
  return typeof message === 'object' && message !== null ? message : (payload as ChatMessage);
}
