import { path } from '@/core/api/path';
import { queryClient } from '@/corvane/kit/data/query-client';
import type { Chat } from '@/corvane/kit/messaging/chat-form';
import { individualRoom, type ChatRoomTarget } from '@/corvane/live/chat-socket/rooms';

/** One open chat, as seen by the person who opened it. */
export type Thread = Chat & {
  /** The signed-in user's person id, or null if unknown. */
  me: string | null;
};

export const messagesPath = ({ id, isGroup }: Thread): string =>
  isGroup ? path`admin/chat/group/${id}/messages` : path`admin/chat/get-messages/${id}`;

/** Refetches a thread's messages, wherever they are shown. */
export const rereadThread = (thread: Thread): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: [messagesPath(thread)] });

export const roomTarget = ({ id, isGroup, me }: Thread): ChatRoomTarget =>
  isGroup
    ? { chat_type: 'group', chat_group_id: id }
    : { chat_type: 'individual', incoming_person_id: id, outgoing_person_id: Number(me) };

export const roomId = ({ id, isGroup, me }: Thread): string =>
  isGroup ? `chat_group_${id}` : individualRoom(me ?? 0, id);
