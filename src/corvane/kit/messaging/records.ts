import type { PersonPictures } from '@/core/ui/image-url';

export type Id = number | string;

export type ChatPerson = PersonPictures & {
  id?: Id | null;
  name?: string | null;
  lastname?: string | null;
};

export type ChatAttachment = {
  url?: string;
  name_file?: string;
  filename?: string;
  mime_type?: string;
  file_type?: string;
  width?: number;
  height?: number;
  /** The length of a recording or video, in seconds. */
  duration?: number;
  thumbnail_path?: string | null;
};

/** A message of a team chat. The sender can be in any of several fields; use `messageSenderId`. */
export type ChatMessage = {
  id: Id;
  message?: string | null;
  /**
   * The kind of the attached files, "image", "video", "file" or "audio"; empty for a text message.
   */
  message_type?: string | null;
  /** A random id that the sender's app gave the message. The server returns it with the message. */
  client_token?: string | null;
  chat_type?: 'group' | 'individual';
  chat_group_id?: Id | null;
  person_id?: Id | null;
  outgoing_person_id?: Id | null;
  user_id?: Id | null;
  /** The recipient of a direct message. */
  incoming_person_id?: Id | null;
  person?: ChatPerson | null;
  sender?: ChatPerson | null;
  user?: ChatPerson | null;
  outgoing_person?: ChatPerson | null;
  outgoingPerson?: ChatPerson | null;
  sender_name?: string | null;
  person_name?: string | null;
  created_at?: string | null;
  attachments?: ChatAttachment[];
  reads?: { person_id?: Id; read_at?: string }[];
};

/** The latest message of a chat, as included in a list of chats. */
export type LastMessage = {
  message?: string | null;
  sender_name?: string | null;
  created_at?: string | null;
  timestamp?: string | null;
  updated_at?: string | null;
};

/** A group chat of the team, or the chat of an order, whose name begins with "Order #". */
export type ChatGroup = PersonPictures & {
  id: Id;
  name?: string | null;
  description?: string | null;
  member_count?: number;
  current_user_is_admin?: boolean;
  last_message?: LastMessage | null;
  lastMessage?: LastMessage | null;
  unread_count?: number;
  created_at?: string | null;
  updated_at?: string | null;
};

/** A person with whom the user can start a direct chat. */
export type ChatUser = PersonPictures & {
  person_id?: Id | null;
  user_id?: Id | null;
  id?: Id | null;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  is_ai?: boolean;
  role?: string | { name?: string } | null;
  last_message?: LastMessage | null;
  lastMessage?: LastMessage | null;
  unread_count?: number;
};
