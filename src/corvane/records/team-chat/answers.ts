/*
 * Turns loosely shaped chat responses into messages, paging, participants and group details, and
 * sorts messages by time. Most readers look a field up through one helper that tries the top level
 * and then `data`. Input that doesn't fit gives an empty or absent value, so callers need no
 * checks of their own.
 */
import { fieldsOf, recordsOf, textOf } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import { imageUrl } from '@/core/ui/image-url';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ChatMessage, ChatPerson } from '@/corvane/kit/messaging/records';

export type ChatPagination = {
  /** Whether older messages exist. */
  hasMore: boolean;
  /** The cursor for the next older page. */
  nextBeforeId: number | null;
};

export type ParticipantEntry = { name: string; avatar: string | undefined };

// The chat server's responses come in several shapes: a field is at the top or inside `data`.

export function extractMessages(body: unknown): ChatMessage[] {
  const top = fieldsOf(body);
  const inner = fieldsOf(top.data);
  // The first array wins, even an empty one, so named `messages` go before the generic `data`.
  const places = [body, top.messages, inner.messages, top.data, inner.data];
  return recordsOf(places.find(Array.isArray));
}

export function extractPagination(body: unknown): ChatPagination {
  const more = find(body, 'has_more');
  const before = find(body, 'next_before_id');
  // `Number` turns both null and an empty string into 0, which would pass for a real cursor, so
  // they become NaN here and null below.
  const id = before == null || before === '' ? NaN : Number(before);
  return {
    hasMore: more === true || more === 1 || more === '1',
    nextBeforeId: Number.isFinite(id) ? id : null,
  };
}

/** A chat's participants by person id. The response may have them as a list or as an object. */
export function extractParticipants(body: unknown): Record<string, ParticipantEntry> {
  const people: Record<string, ParticipantEntry> = {};
  const given = find(body, 'participants') ?? find(body, 'members');
  // For a list, the keys are the positions "0", "1" and so on.
  for (const [key, value] of Object.entries(fieldsOf(given))) {
    if (typeof value !== 'object' || value === null) continue;
    const { id } = value as ChatPerson;
    const entry = participant(value);
    // A list's positions must not be stored, as they would look like person ids. An object's key
    // is kept, even if the person has no `id`.
    if (!Array.isArray(given)) people[key] = entry;
    if (id != null) people[String(id)] = entry;
  }
  // Added last, so it replaces an entry with the same id from the list.
  const person = fieldsOf(find(body, 'person')) as ChatPerson;
  if (person.id != null) people[String(person.id)] = participant(person);
  return people;
}

/**
 * A person without a name gets an empty one, which lets callers fall back to the name in the
 * message.
 */
function participant(person: ChatPerson): ParticipantEntry {
  return {
    name: fullName(person.name, person.lastname, ''),
    avatar: imageUrl(person.photo_url) ?? personAvatarUrl(person),
  };
}

export function extractGroupPhotoUrl(body: unknown): string | undefined {
  return personAvatarUrl(fieldsOf(find(body, 'group')));
}

export function extractGroupName(body: unknown): string {
  return textOf(fieldsOf(find(body, 'group')).name).trim();
}

/**
 * Sorts a copy, as `sort` would reorder the caller's array. Messages without a readable date count
 * as time 0 and come first here, but last in descending order.
 */
export const sortMessagesAsc = (messages: ChatMessage[]): ChatMessage[] =>
  [...messages].sort((a, b) => sentAt(a) - sentAt(b));

export const sortMessagesDesc = (messages: ChatMessage[]): ChatMessage[] =>
  [...messages].sort((a, b) => sentAt(b) - sentAt(a));

export const sentAt = (message: ChatMessage): number =>
  parseServerDate(message.created_at)?.getTime() ?? 0;

/**
 * Null or absent at the top falls through to `data`, while false, 0 or an empty string at the top
 * is kept.
 */
function find(body: unknown, field: string): unknown {
  const top = fieldsOf(body);
  return top[field] ?? fieldsOf(top.data)[field];
}
