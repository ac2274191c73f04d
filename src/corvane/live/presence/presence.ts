import { isRecord } from '@/core/api/answers';

import type { PersonPresence } from './person-presence';

/** Who is online, and when people were last seen and last active, keyed by person id. */
type Presence = {
  online: ReadonlySet<number>;
  lastSeen: ReadonlyMap<number, string>;
  lastActive: ReadonlyMap<number, string>;
};

export const NOBODY: Presence = { online: new Set(), lastSeen: new Map(), lastActive: new Map() };

export function presenceOf(presence: Presence, personId: unknown): PersonPresence {
  const id = readId(personId) ?? NaN;
  return {
    online: presence.online.has(id),
    lastSeen: presence.lastSeen.get(id) ?? null,
    lastActive: presence.lastActive.get(id) ?? null,
  };
}

/** Parses the server's list of person ids, dropping invalid ones. */
export function readIds(list: unknown): number[] {
  return Array.isArray(list) ? list.map(readId).filter((id) => id !== null) : [];
}

/** Parses times that are keyed by person id, dropping values that aren't strings. */
export function readTimes(times: unknown): Record<string, string> {
  const entries = isRecord(times) ? Object.entries(times) : [];
  return Object.fromEntries(
    entries.filter(
      (entry): entry is [string, string] => !!entry[1] && typeof entry[1] === 'string',
    ),
  );
}

type Lists = {
  online: number[];
  lastSeen: Record<string, string>;
  lastActive?: Record<string, string>;
};

/** Replaces the known presence by received lists. Without activity times, the known ones stay. */
export function withLists(known: Presence, { online, lastSeen, lastActive }: Lists): Presence {
  return withChanges(known, {
    online: new Set(online),
    lastSeen: byPerson(lastSeen),
    ...(lastActive && { lastActive: byPerson(lastActive) }),
  });
}

/** Applies an event that says that a person went online or offline. */
export function withUpdate(known: Presence, update: unknown): Presence {
  const id = isRecord(update) ? readId(update.person_id) : null;
  if (id === null) return known;
  const { online, at } = update as { online?: unknown; at?: unknown };
  const others = [...known.online].filter((other) => other !== id);
  const left = !online && at && typeof at === 'string' ? at : null;
  return withChanges(known, {
    online: new Set(online ? [...known.online, id] : others),
    lastSeen: left ? new Map(known.lastSeen).set(id, left) : known.lastSeen,
  });
}

/** Keeps the identity of unchanged collections, to avoid re-renders. */
function withChanges(known: Presence, changes: Partial<Presence>): Presence {
  const next = { ...known, ...changes };
  if (sameIds(next.online, known.online)) next.online = known.online;
  if (sameTimes(next.lastSeen, known.lastSeen)) next.lastSeen = known.lastSeen;
  if (sameTimes(next.lastActive, known.lastActive)) next.lastActive = known.lastActive;
  const same = (Object.keys(known) as (keyof Presence)[]).every((key) => next[key] === known[key]);
  return same ? known : next;
}

const sameIds = (a: ReadonlySet<number>, b: ReadonlySet<number>) =>
  a.size === b.size && [...a].every((id) => b.has(id));

const sameTimes = (a: ReadonlyMap<number, string>, b: ReadonlyMap<number, string>) =>
  a.size === b.size && [...a].every(([id, time]) => b.get(id) === time);

function byPerson(times: Record<string, string>): ReadonlyMap<number, string> {
  return new Map(
    Object.entries(times).flatMap(([key, time]) => {
      const id = readId(key);
      return id === null ? [] : [[id, time]];
    }),
  );
}

function readId(value: unknown): number | null {
  const given = typeof value === 'number' || (typeof value === 'string' && !!value.trim());
  const id = given ? Number(value) : NaN;
  return Number.isFinite(id) ? id : null;
}
