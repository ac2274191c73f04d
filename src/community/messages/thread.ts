import { replaceEqualDeep } from '@tanstack/react-query';

import type { HiloMensajes, MensajeDirecto } from './api';

/** The part of a conversation that is held here. It has no gaps. */
export type Thread = {
  /** The newest first. */
  messages: MensajeDirecto[];
  /** The cursor of the page before the oldest of them; null when that is the first ever written. */
  olderCursor: number | null;
};

export const EMPTY_THREAD: Thread = { messages: [], olderCursor: null };

/**
 * Takes in the newest page. Messages that it no longer reaches stay, as long as it goes on where
 * the held ones end. After a long absence it may not, and then the conversation begins anew with it.
 */
export function withNewestPage(thread: Thread, page: HiloMensajes): Thread {
  const known = new Map(thread.messages.map((message) => [message.id, message]));
  // What is as before stays the same object, so that nobody draws it again.
  const newest = newestFirst(page).map((m) => replaceEqualDeep(known.get(m.id), m));
  const limit = newest.at(-1)?.id ?? Infinity;
  const touches = !!thread.messages[0] && thread.messages[0].id >= limit;
  if (!touches) return { messages: newest, olderCursor: cursorOf(page) };
  const older = thread.messages.filter(({ id }) => id < limit);
  return { messages: [...newest, ...older], olderCursor: thread.olderCursor };
}

/** Takes in the page that was asked for with a cursor, unless the conversation began anew since. */
export function withOlderPage(thread: Thread, page: HiloMensajes, cursor: number): Thread {
  if (thread.olderCursor !== cursor) return thread;
  const limit = thread.messages.at(-1)?.id ?? Infinity;
  const older = newestFirst(page).filter(({ id }) => id < limit);
  return { messages: [...thread.messages, ...older], olderCursor: cursorOf(page) };
}

const newestFirst = ({ messages }: HiloMensajes) => [...messages].sort((a, b) => b.id - a.id);

const cursorOf = ({ has_more, next_before_id }: HiloMensajes) =>
  (has_more && next_before_id) || null;
