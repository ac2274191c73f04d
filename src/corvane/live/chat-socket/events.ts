import type { ChatMessage, Id } from '@/corvane/kit/messaging/records';

import type { ChatRoomTarget } from './rooms';

type IncomingMessage = ChatMessage | { message: ChatMessage };

/** The fields that identify an event's chat. Any of them may be missing. */
type RoomFields = {
  chat_type?: 'group' | 'individual';
  chat_group_id?: Id | null;
  incoming_person_id?: Id | null;
  outgoing_person_id?: Id | null;
};

export type TypingPerson = RoomFields & { user_id?: Id };

export type ReadReceipt = RoomFields & {
  /** The user who read the messages. */
  user_id?: Id;
  read_at?: string;
  /** Ids of the messages that were read. Empty or missing if all of them were. */
  message_ids?: Id[];
};

/**
 * The events that the app receives. "connect" fires on the first connection and on each reconnect.
 * From "registered" on, the server knows the user and no events are missed.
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

/** The events that the app emits. */
export type ChatCalls = {
  register_user: (person: { user_id: number; auth_token: string | null }) => void;
  join_room: (target: ChatRoomTarget) => void;
  leave_room: (room: { room_id: string }) => void;
  typing_start: (target: ChatRoomTarget & { user_id: number }) => void;
  typing_stop: (target: ChatRoomTarget & { user_id: number }) => void;
  message_read: (target: ChatRoomTarget & { user_id: number; read_at: string }) => void;
  get_presence: () => void;
};

/** Gets the chat message from an event, which may nest it in a `message` field. */
export function unwrapIncomingMessage(payload: IncomingMessage): ChatMessage {
  const { message } = payload;
  return typeof message === 'object' && message !== null ? message : (payload as ChatMessage);
}
