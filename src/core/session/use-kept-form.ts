import { useState } from 'react';

import { useDraft } from './use-draft';

const UNCHANGED = {};

/**
 * The fields of a form. What was typed stays until it is saved or the form is closed, also when the
 * session ends meanwhile; a field that nobody touched follows its start. `openedAt` names the form and
 * what it is about, such as `client 12` or `new client`. Each half of the app has a hook of its own
 * around this one, with its words and for its fields.
 */
export function useKeptForm<Fields extends object>(
  openedAt: string,
  start: Fields,
  onClose: () => void,
) {
  // A name in it may change while the form is open.
  const [place] = useState(openedAt);
  const draft = useDraft<Partial<Fields>>(place, UNCHANGED);
  const fields: Fields = { ...start, ...draft.draft };
  const saving = draft.sending;

  const leave = () => {
    draft.clear();
    onClose();
  };
  return {
    fields,
    /** Takes a function for what depends on the fields as they are by then. */
    change: (some: Partial<Fields> | ((now: Fields) => Partial<Fields>)) =>
      draft.setDraft((now) => ({
        ...now,
        ...(some instanceof Function ? some({ ...start, ...now }) : some),
      })),
    set: <Name extends keyof Fields>(name: Name, value: Fields[Name]) =>
      draft.setDraft((now) => ({ ...now, [name]: value })),
    saving,
    failure: draft.failure,
    /**
     * Once at a time; then the form closes. When that fails, everything is there as it was, and `left`
     * tells that nobody looks at it.
     */
    save: async (deliver: (fields: Fields, isShown: () => boolean) => Promise<unknown>) => {
      let saved = false;
      const failure = await draft.send(async (_, isShown) => {
        await deliver(fields, isShown);
        saved = true;
        if (isShown()) onClose();
      });
      return { saved, failure, left: !!failure && draft.isLeft() };
    },
    /** Gives up what was typed. Rests while it is being saved. */
    close: () => {
      if (!saving) leave();
    },
    /** The same for a form that may be left while it is being saved. The save goes on. */
    leave,
  };
}
