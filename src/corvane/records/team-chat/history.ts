import { replaceEqualDeep } from '@tanstack/react-query';

import type { ChatMessage } from '@/corvane/kit/messaging/records';

import {
  extractGroupName,
  extractGroupPhotoUrl,
  extractMessages,
  extractPagination,
  extractParticipants,
  type ChatPagination,
} from './answers';

/** The part of a chat that the server has handed out so far. It has no gaps. */
type ChatHistory = ChatPagination & { messages: ChatMessage[] };

export const EMPTY_HISTORY: ChatHistory = { messages: [], hasMore: false, nextBeforeId: null };

export const readPage = (body: unknown) => ({
  messages: extractMessages(body),
  participants: extractParticipants(body),
  groupName: extractGroupName(body),
  groupPhoto: extractGroupPhotoUrl(body),
  ...extractPagination(body),
});

/**
 * Takes in the newest page. The older ones go, to be read again when someone comes to them, unless
 * they are being read right now: then the page only joins them, if nothing is missing in between.
 */
export function withNewestPage(
  history: ChatHistory,
  { messages, hasMore, nextBeforeId }: ChatHistory,
  keepOlder: boolean,
): ChatHistory {
  const known = new Map(history.messages.map((message) => [String(message.id), message]));
  const touches = messages.some(({ id }) => known.has(String(id)));
  // What is as before stays the same object, so that nobody draws it again.
  const newest = messages.map((message) =>
    replaceEqualDeep(known.get(String(message.id)), message),
  );
  if (!keepOlder || !touches) return { messages: newest, hasMore, nextBeforeId };
  const listed = new Set(messages.map(({ id }) => String(id)));
  const older = history.messages.filter(({ id }) => !listed.has(String(id)));
  return { ...history, messages: [...newest, ...older] };
}

/** Takes in the page that was asked for with a cursor, unless the history has begun anew since. */
export function withOlderPage(
  history: ChatHistory,
  { messages, hasMore, nextBeforeId }: ChatHistory,
  cursor: number,
): ChatHistory {
  if (history.nextBeforeId !== cursor) return history;
  return { messages: [...history.messages, ...messages], hasMore, nextBeforeId };
}
