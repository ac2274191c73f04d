import { apiError, httpStatus } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';

export type SaveStatus = 'saving' | 'saved' | 'error' | null;

export type Fields = Record<string, unknown>;

/** The record that the fields are of, as the screen has read it, and the way to the server. */
export type Source = {
  /** What it is called, for who has left it. */
  title: string;
  start: Fields;
  /** Takes all fields of the record; and what comes along without a field of its own. */
  write: (fields: Fields, more?: object) => Promise<unknown>;
};

type Changes = {
  /** All that was changed here since the record was opened. */
  typed: Fields;
  /** What of it the server has. */
  stored: Fields;
  status: SaveStatus;
  /** Why the last save failed. */
  failure?: unknown;
};

type Kept = {
  changes: Changes;
  source?: Source;
  /** What went along with a save that failed, and is still to be sent. */
  unsent?: object;
  /** The end of the last write: each waits for the one before it. */
  lastWrite: Promise<void>;
  soon?: ReturnType<typeof setTimeout>;
  fading?: ReturnType<typeof setTimeout>;
  listeners: Set<() => void>;
  /** How many screens show it right now. */
  shown: number;
};

const REST_MS = 600;
const SAVED_SHOWS_MS = 2000;
const UNCHANGED: Changes = { typed: {}, stored: {}, status: null };

/** Records that are open somewhere, or have changes that the server doesn't have yet. */
const records = new Map<string, Kept>();

function keptOf(key: string): Kept {
  const kept = records.get(key) ?? {
    changes: UNCHANGED,
    lastWrite: Promise.resolve(),
    listeners: new Set(),
    shown: 0,
  };
  records.set(key, kept);
  return kept;
}

export const changesOf = (key: string): Changes => records.get(key)?.changes ?? UNCHANGED;

function change(kept: Kept, next: Partial<Changes>): void {
  kept.changes = { ...kept.changes, ...next };
  kept.listeners.forEach((listener) => listener());
}

export function listen(key: string, listener: () => void): () => void {
  const kept = keptOf(key);
  kept.listeners.add(listener);
  return () => {
    kept.listeners.delete(listener);
    forgetIfDone(key);
  };
}

export function setSource(key: string, source: Source): void {
  keptOf(key).source = source;
}

/** For what comes after its screen is gone. */
export function keepSource(key: string, source: Source): void {
  keptOf(key).source ??= source;
}

/** While a screen shows the record, it also shows what became of the changes. What it leaves is saved. */
export function show(key: string): () => void {
  const kept = keptOf(key);
  kept.shown += 1;
  return () => {
    kept.shown -= 1;
    void save(key);
  };
}

export function type(key: string, fields: Fields): void {
  const kept = keptOf(key);
  change(kept, { typed: { ...kept.changes.typed, ...fields } });
}

/** Saves what is there now, once nothing else was asked for a moment. */
export function saveSoon(key: string): void {
  const kept = keptOf(key);
  const { typed } = kept.changes;
  clearTimeout(kept.soon);
  kept.soon = setTimeout(() => void save(key, { typed }), REST_MS);
}

/**
 * Saves what the server doesn't have yet, after all that was sent before: the newest words win.
 * Without changes nothing is sent, unless there is something to go along. After a failure nobody
 * knows what the server has: then all is sent again.
 */
export function save(key: string, what: { typed?: Fields; more?: object } = {}): Promise<void> {
  const kept = keptOf(key);
  const { typed = kept.changes.typed } = what;
  clearTimeout(kept.soon);
  kept.lastWrite = kept.lastWrite.then(async () => {
    const { source, changes } = kept;
    const more = what.more ?? kept.unsent;
    const isKnown =
      changes.status !== 'error' && !isNews(typed, { ...source?.start, ...changes.stored });
    if (!source || (!more && isKnown)) return;
    clearTimeout(kept.fading);
    change(kept, { status: 'saving', failure: undefined });
    try {
      await source.write({ ...source.start, ...typed }, more);
      kept.unsent = undefined;
      change(kept, { status: 'saved', stored: { ...kept.changes.stored, ...typed } });
      kept.fading = setTimeout(() => change(kept, { status: null }), SAVED_SHOWS_MS);
    } catch (failure) {
      kept.unsent = more;
      change(kept, { status: 'error', failure });
      // Nobody is signed in any more to try again. It is there when they come back.
      if (!kept.shown && httpStatus(failure) !== 401) tellWhoLeft(key, source.title, failure);
    }
  });
  return kept.lastWrite.then(() => forgetIfDone(key));
}

const isNews = (typed: Fields, known: Fields): boolean =>
  Object.entries(typed).some(([name, value]) => value !== known[name]);

function tellWhoLeft(key: string, title: string, failure: unknown): void {
  const reason = apiError(failure, 'The server could not be reached.');
  showAlert('Not saved', `${reason}\n\nYour changes to “${title}” are still there.`, [
    { text: 'Not now', style: 'cancel' },
    { text: 'Try again', onPress: () => void save(key) },
  ]);
}

function forgetIfDone(key: string): void {
  const kept = records.get(key);
  if (!kept || kept.listeners.size) return;
  const { typed, stored, status } = kept.changes;
  const isDone = status !== 'saving' && status !== 'error';
  if (isDone && !isNews(typed, { ...kept.source?.start, ...stored })) records.delete(key);
}
