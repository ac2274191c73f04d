import { replaceEqualDeep } from '@tanstack/react-query';

import type { HiloMensajes, MensajeDirecto } from './api';

/** The loaded part of a conversation. It has no gaps. */
export type Thread = {
  /** The loaded messages, newest first. */
  messages: MensajeDirecto[];
  /** The cursor of the next older page; null when the first message ever is loaded. */
  olderCursor: number | null;
};

export const EMPTY_THREAD: Thread = { messages: [], olderCursor: null };

/**
 * Merges the newest page into a thread. Older messages are kept if the page overlaps the loaded
 * ones. Otherwise there may be a gap, so the thread restarts from this page.
 */
export function withNewestPage(thread: Thread, page: HiloMensajes): Thread {
  const known = new Map(thread.messages.map((message) => [message.id, message]));
  // Unchanged messages keep their identity, to avoid a re-render.
  const newest = newestFirst(page).map((m) => replaceEqualDeep(known.get(m.id), m));
  const limit = newest.at(-1)?.id ?? Infinity;
  const touches = !!thread.messages[0] && thread.messages[0].id >= limit;
  if (!touches) return { messages: newest, olderCursor: cursorOf(page) };
  const older = thread.messages.filter(({ id }) => id < limit);
  return { messages: [...newest, ...older], olderCursor: thread.olderCursor };
}

/** Appends the page fetched with `cursor`, unless the thread's cursor has changed since. */
export function withOlderPage(thread: Thread, page: HiloMensajes, cursor: number): Thread {
  if (thread.olderCursor !== cursor) return thread;
  const limit = thread.messages.at(-1)?.id ?? Infinity;
  const older = newestFirst(page).filter(({ id }) => id < limit);
  return { messages: [...thread.messages, ...older], olderCursor: cursorOf(page) };
}

const newestFirst = ({ messages }: HiloMensajes) => [...messages].sort((a, b) => b.id - a.id);

const cursorOf = ({ has_more, next_before_id }: HiloMensajes) =>
  (has_more && next_before_id) || null;
