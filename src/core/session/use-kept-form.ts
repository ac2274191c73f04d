import { useEffect, useRef, useState } from 'react';

import { changeRecord, type Stored } from '@/core/api/change-record';
import { Decided } from '@/core/api/make-once';
import { newsRead } from '@/core/api/news';
import { isSame, isUnchanged } from '@/core/api/same-record';
import { isInForeground } from '@/core/device/foreground';
import { untilBack } from '@/core/jobs/absence';
import { onceRead } from '@/core/jobs/jobs';
import { useInFront } from '@/core/navigation/use-in-front';

import { useDraft } from './use-draft';
import { useForgetOnLeave } from './use-forget-on-leave';

export type KeptForm<Fields> = {
  /** The form and what it is about, such as `client 12` or `new client`. */
  place: string;
  /** What the fields begin with. A field that nobody touched follows it. */
  start: Fields;
  /** What the form corrects. Without it, it makes something new. */
  record?: Stored<Fields> | null | false;
  /** What is new goes on as it was begun, whatever `start` says by then. */
  keepsStart?: boolean;
  /** Discards a new record's draft on unmount, for a form that can be left without `close`. */
  forgetsOnLeave?: boolean;
  onClose: () => void;
};

/** What somebody changed, and what stood there when they did. */
type Changes<Fields> = { typed: Partial<Fields>; seen: Partial<Fields> };

const UNCHANGED = { typed: {}, seen: {} };

/** Somebody else has changed the same field since the person saw it. */
export class ChangedMeanwhile extends Error {
  /** What it says now, where that is a text. */
  readonly now: string | undefined;

  constructor(readonly fields: object) {
    super('');
    this.now = Object.values(fields).find((value) => typeof value === 'string' && value !== '');
  }
}

/**
 * The fields of a form. What was typed stays until it is saved or the form is closed, also when the
 * session ends meanwhile: it is there again when the same person opens the form. A save changes only what
 * was touched. Each half of the app has a hook of its own around this one, with its words and for its fields.
 */
export function useKeptForm<Fields extends object>(form: KeptForm<Fields>) {
  const { start, record, keepsStart, forgetsOnLeave, onClose } = form;
  const inFront = useInFront();
  const isInFront = useRef(inFront);
  useEffect(() => void (isInFront.current = inFront), [inFront]);
  // A name in it may change while the form is open.
  const [place] = useState(form.place);
  const draft = useDraft<Changes<Fields>>(place, UNCHANGED);
  const { typed } = draft.draft;
  const fieldsOf = (now: Changes<Fields>): Fields => ({
    ...start,
    ...(keepsStart && now.seen),
    ...now.typed,
  });
  const fields = fieldsOf(draft.draft);
  const saving = draft.sending;

  // Leaving the form of a stored record discards its edits, unless a save is running or has just failed.
  const [failureOnOpening] = useState(draft.failure);
  useForgetOnLeave(() => {
    const hasJustFailed = !!draft.failure && draft.failure !== failureOnOpening;
    if ((record || forgetsOnLeave) && !saving && !hasJustFailed && !draft.isShown()) draft.clear();
  });

  /** Some forms hand over all of their fields at each letter, and a text can be put back as it was. */
  const touch = (now: Changes<Fields>, some: Partial<Fields>): Changes<Fields> => {
    const next = { typed: { ...now.typed }, seen: { ...(keepsStart && start), ...now.seen } };
    for (const name of Object.keys(some) as (keyof Fields)[]) {
      // Once the record holds the value that the field shows, further edits start from that value.
      const isStored = record && isUnchanged(now.typed[name], start[name]);
      const before = name in now.seen && !isStored ? now.seen[name] : start[name];
      if (isUnchanged(some[name], before)) {
        delete next.typed[name];
        if (!keepsStart) delete next.seen[name];
      } else {
        next.typed[name] = some[name];
        next.seen[name] = before;
      }
    }
    return Object.keys(next.typed).length ? next : UNCHANGED;
  };

  const correct = (stored: Stored<Fields>, { typed: changes, seen }: Changes<Fields>) =>
    changeRecord(stored, changes, start, (now) => {
      const names = Object.keys(changes) as (keyof Fields)[];
      const others = names.filter(
        (name) => !isSame(now[name], seen[name]) && !isSame(now[name], changes[name]),
      );
      if (!others.length) return;
      throw new ChangedMeanwhile(Object.fromEntries(others.map((name) => [name, now[name]])));
    });

  const leave = () => {
    draft.clear();
    onClose();
  };
  return {
    fields,
    set: <Name extends keyof Fields>(name: Name, value: Fields[Name]) =>
      draft.setDraft((now) => touch(now, { [name]: value } as unknown as Partial<Fields>)),
    /** Sets several. Takes a function for what depends on the fields as they are by then. */
    change: (some: Partial<Fields> | ((now: Fields) => Partial<Fields>)) =>
      draft.setDraft((now) => touch(now, some instanceof Function ? some(fieldsOf(now)) : some)),
    /** Whether there is anything to save. */
    changed: Object.keys(typed).length > 0,
    saving,
    failure: draft.failure,
    /**
     * Corrects the form's record; where there is none, `make` stores what is new. Once at a time; then the
     * form closes, or does what `onSaved` says. When that fails, everything is there as it was, and `left`
     * tells that nobody looks at it; `onLeft` is for who leaves before they can have read why. It can be saved
     * `again` unless something newer was begun in its place. `isShown` tells `make` whether anybody looks.
     */
    save: async (
      make?: (fields: Fields, isShown: () => boolean) => Promise<unknown>,
      onSaved: () => void = onClose,
      onLeft?: (failure: unknown) => void,
    ) => {
      let saved = false;
      // What was set a moment before goes along, too.
      const failure = await draft.send(async (changes, isShown) => {
        const sent = record ? correct(record, changes) : make?.(fieldsOf(changes), isShown);
        try {
          await sent;
        } catch (reason) {
          if (!(reason instanceof Decided && reason.isStored)) throw reason;
          // "Don't save it again" closes the form like Cancel: nothing was saved.
          return isShown() && onClose();
        }
        saved = true;
        await newsRead();
        if (isShown()) onSaved();
      });
      // They know themselves, and left it open.
      if (failure instanceof Decided) {
        return { saved, failure: undefined, left: false, again: false };
      }
      // They have been told: what they save now replaces it.
      if (failure instanceof ChangedMeanwhile) {
        draft.setDraft((now) => ({ ...now, seen: { ...now.seen, ...failure.fields } }));
      }
      if (failure) await untilBack();
      // Who has only left the app comes back to the form as it is.
      const isLeft = () => !draft.isShown() || (!isInFront.current && isInForeground());
      const again = draft.hasFailed(failure);
      const left = !!failure && (!again || isLeft());
      if (failure && !left && onLeft) {
        onceRead(() => draft.hasFailed(failure) && isLeft() && onLeft(failure));
      }
      return { saved, failure, left, again };
    },
    /** Gives up what was typed. Rests while it is being saved. */
    close: () => {
      if (!saving) leave();
    },
    /** The same for a form that may be left while it is being saved. The save goes on. */
    leave,
    /** Closes the form and keeps its values as a new draft: its next save corrects no earlier attempt. */
    putAside: () => {
      if (!saving) draft.setDraft(draft.take());
      onClose();
    },
    /** False once the form is gone: what it still waited for is not wanted any more. */
    isShown: draft.isShown,
  };
}
