import { changeRecord } from '@/core/api/change-record';
import { errorMessage, httpStatus } from '@/core/api/errors';
import { isUnchanged } from '@/core/api/same-record';
import { showAlert } from '@/core/device/dialogs';
import { underWay } from '@/core/jobs/jobs';
import { saveBeforeSignOut } from '@/core/session/farewell';

export type SaveStatus = 'saving' | 'saved' | 'error' | null;

export type Fields = Record<string, unknown>;

/** The record that the fields are of, as the screen has read it, and the way to the server. */
export type Source = {
  /** What it is called, for who has left it. */
  title: string;
  start: Fields;
  /** What the server has by now. */
  read?: () => Promise<Fields | null | undefined>;
  /** Takes all fields of the record; and what comes along without a field of its own. */
  write: (fields: Fields, more?: object) => Promise<unknown>;
  /** For a screen that isn't in English. */
  words?: Words;
  /** No alert for a failed save: the screen's own action reports it and offers the retry. */
  silent?: boolean;
};

/** What somebody is told who left before their changes could be saved. */
export type Words = {
  notSaved: string;
  unanswered: string;
  keptChanges: (title: string) => string;
  notNow: string;
  tryAgain: string;
};

const ENGLISH: Words = {
  notSaved: 'Not saved',
  unanswered: 'The server could not be reached.',
  keptChanges: (title) => `Your changes to “${title}” are still there.`,
  notNow: 'Not now',
  tryAgain: 'Try again',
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
  lastWrite: Promise<unknown>;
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

saveBeforeSignOut(() => Promise.all([...records.keys()].map((key) => save(key))));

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

/** A saved field follows the record again once the record changes, unless the server only trimmed it. */
export function setSource(key: string, source: Source): void {
  const kept = keptOf(key);
  const before = kept.source?.start;
  kept.source = source;
  const { typed, stored } = kept.changes;
  const told = Object.keys(stored).filter(
    (name) =>
      stored[name] === typed[name] &&
      !isUnchanged(source.start[name], before?.[name]) &&
      !isTrimmed(source.start[name], typed[name]),
  );
  if (told.length) change(kept, { typed: without(typed, told), stored: without(stored, told) });
}

const isTrimmed = (value: unknown, typed: unknown): boolean =>
  typeof typed === 'string' && value !== typed && isUnchanged(value, typed.trim());

const without = (fields: Fields, names: string[]): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => !names.includes(name)));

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

/** Some forms hand over all of their fields at each letter: only what is new counts. */
export function type(key: string, fields: Fields): void {
  const kept = keptOf(key);
  const { typed } = kept.changes;
  const shown = { ...kept.source?.start, ...typed };
  const news = Object.entries(fields).filter(([name, value]) => !isUnchanged(value, shown[name]));
  if (news.length) change(kept, { typed: { ...typed, ...Object.fromEntries(news) } });
}

/** Saves what is there now, once nothing else was asked for a moment. */
export function saveSoon(key: string, rest = REST_MS): void {
  const kept = keptOf(key);
  const { typed } = kept.changes;
  clearTimeout(kept.soon);
  kept.soon = setTimeout(() => void save(key, { typed }), rest);
}

/**
 * Saves what the server doesn't have yet, after all that was sent before: the newest words win.
 * Without changes nothing is sent, unless there is something to go along. After a failure nobody
 * knows what the server has: then all is sent again. Resolves to the failure, if there was one.
 */
export function save(key: string, what: { typed?: Fields; more?: object } = {}): Promise<unknown> {
  const kept = keptOf(key);
  const { typed = kept.changes.typed } = what;
  clearTimeout(kept.soon);
  const write = kept.lastWrite.then(async () => {
    const { source, changes } = kept;
    const more = what.more ?? kept.unsent;
    if (!source || (!more && !isUnsaved({ ...changes, typed }, source.start))) return undefined;
    clearTimeout(kept.fading);
    change(kept, { status: 'saving', failure: undefined });
    try {
      const { start, read = async () => null, write } = source;
      const record = {
        ...{ name: key, read, readsAlone: !source.read },
        write: (fields: Fields) => write(fields, more),
      };
      const known = { ...start, ...changes.stored };
      const isStored = (name: string) => changes.status !== 'error' && typed[name] === known[name];
      const changed = without(typed, Object.keys(typed).filter(isStored));
      await underWay(changeRecord(record, changed, known));
      kept.unsent = undefined;
      change(kept, { status: 'saved', stored: { ...kept.changes.stored, ...typed } });
      kept.fading = setTimeout(() => change(kept, { status: null }), SAVED_SHOWS_MS);
      return undefined;
    } catch (failure) {
      kept.unsent = more;
      change(kept, { status: 'error', failure });
      // Nobody is signed in any more to try again. It is there when they come back.
      const isSignedOut = httpStatus(failure) === 401;
      if (!kept.shown && !isSignedOut && !source.silent) tellWhoLeft(key, source, failure);
      return failure;
    }
  });
  kept.lastWrite = write;
  return write.finally(() => forgetIfDone(key));
}

/** Whether the server may lack something of what is there now. */
export const isUnsaved = ({ typed, stored, status }: Changes, start: Fields): boolean =>
  status === 'error' || isNews(typed, { ...start, ...stored });

const isNews = (typed: Fields, known: Fields): boolean =>
  Object.entries(typed).some(([name, value]) => value !== known[name]);

function tellWhoLeft(key: string, { title, words = ENGLISH }: Source, failure: unknown): void {
  const reason = errorMessage(failure, words.unanswered, words.unanswered);
  showAlert(words.notSaved, `${reason}\n\n${words.keptChanges(title)}`, [
    { text: words.notNow, style: 'cancel' },
    { text: words.tryAgain, onPress: () => void save(key) },
  ]);
}

function forgetIfDone(key: string): void {
  const kept = records.get(key);
  if (!kept || kept.listeners.size) return;
  const isDone = kept.changes.status !== 'saving';
  if (isDone && !isUnsaved(kept.changes, kept.source?.start ?? {})) records.delete(key);
}
