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

/** The messages of a chat that have been fetched so far, without gaps. */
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
 * Adds the newest page of messages to the history. Older pages are dropped, and refetched when the user
 * scrolls to them. With `keepOlder` they stay if the new page overlaps them and so leaves no gap.
 */
export function withNewestPage(
  history: ChatHistory,
  { messages, hasMore, nextBeforeId }: ChatHistory,
  keepOlder: boolean,
): ChatHistory {
  const known = new Map(history.messages.map((message) => [String(message.id), message]));
  const touches = messages.some(({ id }) => known.has(String(id)));
  // Unchanged messages keep their identity, to avoid re-renders.
  const newest = messages.map((message) =>
    replaceEqualDeep(known.get(String(message.id)), message),
  );
  if (!keepOlder || !touches) return { messages: newest, hasMore, nextBeforeId };
  const listed = new Set(messages.map(({ id }) => String(id)));
  const older = history.messages.filter(({ id }) => !listed.has(String(id)));
  return { ...history, messages: [...newest, ...older] };
}

/** Appends the page fetched with `cursor`, unless the history's cursor has changed since. */
export function withOlderPage(
  history: ChatHistory,
  { messages, hasMore, nextBeforeId }: ChatHistory,
  cursor: number,
): ChatHistory {
  if (history.nextBeforeId !== cursor) return history;
  return { messages: [...history.messages, ...messages], hasMore, nextBeforeId };
}
