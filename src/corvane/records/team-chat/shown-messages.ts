import type { PendingSend } from '@/corvane/kit/messaging/pending-send';
import type { ChatMessage } from '@/corvane/kit/messaging/records';
import { isLocal, notArrived } from '@/corvane/kit/messaging/server-copy';

import { sentAt } from './answers';
import { messageSenderId } from './senders';

export type Read = NonNullable<ChatMessage['reads']>[number];
/** The read receipts that have arrived since the thread was opened, by message id. */
export type ReadOverlay = Record<string, Read[]>;

/**
 * Merges fetched and live messages, without duplicates; the live copy wins. Live messages older
 * than the loaded history are left out: they come back with their page.
 */
export function serverMessages(history: ChatMessage[], live: ChatMessage[]): ChatMessage[] {
  const byId = new Map<string, ChatMessage>();
  const oldest = Math.min(...history.map(sentAt));
  const joined = live.filter(
    (message) => !history.length || !message.created_at || sentAt(message) >= oldest,
  );
  for (const message of [...history, ...joined]) {
    const id = String(message.id);
    const earlier = byId.get(id);
    byId.set(id, earlier && earlier !== message ? withReads(message, readsOf(earlier)) : message);
  }
  return [...byId.values()];
}

/** A thread's messages for display, newest first, with those that are still being sent. */
export function shownMessages(
  fromServer: ChatMessage[],
  pending: PendingSend<ChatMessage>[],
  overlay: ReadOverlay,
): ChatMessage[] {
  const waiting = notArrived(pending, fromServer).map(({ message }) => message);
  return newestFirst([...fromServer, ...waiting]).map((message) =>
    withReads(message, overlay[String(message.id)] ?? []),
  );
}

export function ownMessageIds(fromServer: ChatMessage[], me: string | null): string[] {
  if (me === null) return [];
  return fromServer
    .filter((message) => !isLocal(message) && messageSenderId(message) === me)
    .map(({ id }) => String(id));
}

/**
 * The timestamp for a new message: now, but always after the newest message, despite clock skew.
 */
export function sendingTime(fromServer: ChatMessage[]): string {
  const newest = Math.max(0, ...fromServer.map(sentAt));
  return new Date(Math.max(Date.now(), newest + 1)).toISOString();
}

/** Sorts messages by time, newest first. The server's times are whole seconds, so ids break ties. */
function newestFirst(messages: ChatMessage[]): ChatMessage[] {
  return messages
    .map((message) => ({ message, time: sentAt(message), id: Number(message.id) }))
    .sort((a, b) => b.time - a.time || b.id - a.id || 0)
    .map(({ message }) => message);
}

const readsOf = ({ reads }: ChatMessage): Read[] => (Array.isArray(reads) ? reads : []);

/** Adds readers to a message. Returns the same object if none is new. */
function withReads(message: ChatMessage, more: Read[]): ChatMessage {
  const reads = readsOf(message);
  const readers = new Set(reads.map(({ person_id }) => String(person_id)));
  const added = more.filter(({ person_id }) => !readers.has(String(person_id)));
  return added.length ? { ...message, reads: [...reads, ...added] } : message;
}
