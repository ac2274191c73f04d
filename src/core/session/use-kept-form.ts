import { useEffect, useRef, useState } from 'react';

import { changeRecord, type Stored } from '@/core/api/change-record';
import { Decided } from '@/core/api/make-once';
import { newsRead } from '@/core/api/news';
import { isSame, isUnchanged } from '@/core/api/same-record';
import { isInForeground } from '@/core/device/foreground';
import { untilBack } from '@/core/jobs/absence';
import { onceRead } from '@/core/jobs/under-way';
import { useInFront } from '@/core/navigation/use-in-front';

import { useDraft } from './use-draft';
import { useForgetOnLeave } from './use-forget-on-leave';

export type KeptForm<Fields> = {
  /** The draft's key, unique in the whole app, such as `client 12` or `new client`. */
  place: string;
  /** The initial values. Fields that the user hasn't edited follow later changes of `start`. */
  start: Fields;
  /** The stored record that the form edits. Omit it for a form that creates one. */
  record?: Stored<Fields> | null | false;
  /**
   * Freezes `start` at the first edit, so that a new record's defaults don't change under its
   * draft.
   */
  keepsStart?: boolean;
  /** Discards a new record's draft on unmount, for a form that can be left without `close`. */
  forgetsOnLeave?: boolean;
  onClose: () => void;
};

/**
 * The edited fields: `typed` has their new values, `seen` the values that the user saw before
 * editing.
 */
type Changes<Fields> = { typed: Partial<Fields>; seen: Partial<Fields> };

const UNCHANGED = { typed: {}, seen: {} };

/**
 * A save conflict: a field that the user edited was changed on the server since the user saw it.
 */
export class ChangedMeanwhile extends Error {
  /** The server's value of a conflicting field, if it is a text. */
  readonly now: string | undefined;

  constructor(readonly fields: object) {
    super('');
    this.now = Object.values(fields).find((value) => typeof value === 'string' && value !== '');
  }
}

/**
 * A form's fields, kept as a draft until they are saved or discarded. The draft survives a failed
 * save and an expired session. Saving a `record` changes only the edited fields.
 *
 * Screens import a wrapper that adds texts and field props: `useForm` of `core/ui/use-form` in the
 * community and the workshop, `useFormDraft` of `corvane/kit/ui/forms/use-form-draft` in the firm's
 * half.
 */
export function useKeptForm<Fields extends object>(form: KeptForm<Fields>) {
  const { start, record, keepsStart, forgetsOnLeave, onClose } = form;
  const inFront = useInFront();
  const isInFront = useRef(inFront);
  useEffect(() => void (isInFront.current = inFront), [inFront]);
  // The key is fixed on mount: it may contain a name that changes while the form is open.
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

  /**
   * Records edits. Setting a field to its original value isn't an edit, since some forms pass all
   * fields on each keystroke.
   */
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
    /** Sets several fields. Pass a function to compute them from the current values. */
    change: (some: Partial<Fields> | ((now: Fields) => Partial<Fields>)) =>
      draft.setDraft((now) => touch(now, some instanceof Function ? some(fieldsOf(now)) : some)),
    /** Whether the user has edited any field. */
    changed: Object.keys(typed).length > 0,
    saving,
    failure: draft.failure,
    /**
     * Saves the edits to `record`, or calls `make` for a new record, and then calls `onSaved`.
     * `onLeft` is called if the user leaves right after a failure, without time to read the error.
     *
     * In the result, `saved` means that the server has the data. After a `failure` the draft is
     * intact: `left` means that the user is no longer looking at the form, and `again` that no
     * newer draft has replaced it, so that a retry is possible.
     */
    save: async (
      make?: (fields: Fields, isShown: () => boolean) => Promise<unknown>,
      onSaved: () => void = onClose,
      onLeft?: (failure: unknown) => void,
    ) => {
      let saved = false;
      // `changes` comes from the store, so it includes a value set just before `save`.
      const failure = await draft.send(async (changes, isShown) => {
        const sent = record ? correct(record, changes) : make?.(fieldsOf(changes), isShown);
        try {
          await sent;
        } catch (reason) {
          if (!(reason instanceof Decided && reason.isStored)) throw reason;
          // After "Don't save it again", close the form as "Cancel" does. Nothing was saved now.
          return isShown() && onClose();
        }
        saved = true;
        await newsRead();
        if (isShown()) onSaved();
      });
      // The user dismissed the question about a duplicate: keep the draft and show no error.
      if (failure instanceof Decided) {
        return { saved, failure: undefined, left: false, again: false };
      }
      // The user now learns of the conflict, so the next save may overwrite the server's value.
      if (failure instanceof ChangedMeanwhile) {
        draft.setDraft((now) => ({ ...now, seen: { ...now.seen, ...failure.fields } }));
      }
      if (failure) await untilBack();
      // Putting the app in the background doesn't count as leaving the form.
      const isLeft = () => !draft.isShown() || (!isInFront.current && isInForeground());
      const again = draft.hasFailed(failure);
      const left = !!failure && (!again || isLeft());
      if (failure && !left && onLeft) {
        onceRead(() => draft.hasFailed(failure) && isLeft() && onLeft(failure));
      }
      return { saved, failure, left, again };
    },
    /** Discards the draft and closes the form. Does nothing during a save. */
    close: () => {
      if (!saving) leave();
    },
    /** Like `close`, but also works during a save, which goes on in the background. */
    leave,
    /**
     * Closes the form and keeps its values as a new draft, so that its next save isn't taken for a
     * correction of an unconfirmed one.
     */
    putAside: () => {
      if (!saving) draft.setDraft(draft.take());
      onClose();
    },
    /** Whether the form is mounted. Check this before applying the result of a lookup. */
    isShown: draft.isShown,
  };
}
