import { useState } from 'react';

import { useDraft } from './use-draft';

export type KeptForm<Fields> = {
  /** The form and what it is about, such as `client 12` or `new client`. */
  place: string;
  /** What the fields begin with. A field that nobody touched follows it. */
  start: Fields;
  onClose: () => void;
  /** Of a form that is a screen: whether it is the one in front, as `useNavigation` tells. */
  isFocused?: () => boolean;
};

const UNCHANGED = {};

/**
 * The fields of a form. What was typed stays until it is saved or the form is closed, also when the
 * session ends meanwhile: it is there again when the same person opens the form. Each half of the app
 * has a hook of its own around this one, with its words and for its fields.
 */
export function useKeptForm<Fields extends object>(form: KeptForm<Fields>) {
  const { start, onClose, isFocused } = form;
  // A name in it may change while the form is open.
  const [place] = useState(form.place);
  const draft = useDraft<Partial<Fields>>(place, UNCHANGED);
  const fields: Fields = { ...start, ...draft.draft };
  const saving = draft.sending;

  const leave = () => {
    draft.clear();
    onClose();
  };
  return {
    fields,
    set: <Name extends keyof Fields>(name: Name, value: Fields[Name]) =>
      draft.setDraft((now) => ({ ...now, [name]: value })),
    /** Sets several. Takes a function for what depends on the fields as they are by then. */
    change: (some: Partial<Fields> | ((now: Fields) => Partial<Fields>)) =>
      draft.setDraft((now) => ({
        ...now,
        ...(some instanceof Function ? some({ ...start, ...now }) : some),
      })),
    saving,
    failure: draft.failure,
    /**
     * Once at a time; then the form closes, or does what `onSaved` says. When that fails, everything is
     * there as it was, and `left` tells that nobody looks at it. `isShown` tells `deliver` the same.
     */
    save: async (
      deliver: (fields: Fields, isShown: () => boolean) => Promise<unknown>,
      onSaved: () => void = onClose,
    ) => {
      let saved = false;
      const failure = await draft.send(async (_, isShown) => {
        await deliver(fields, isShown);
        saved = true;
        if (isShown()) onSaved();
      });
      const left = !!failure && (draft.isLeft() || isFocused?.() === false);
      return { saved, failure, left };
    },
    /** Gives up what was typed. Rests while it is being saved. */
    close: () => {
      if (!saving) leave();
    },
    /** The same for a form that may be left while it is being saved. The save goes on. */
    leave,
    /** False once the form is gone: what it still waited for is not wanted any more. */
    isShown: draft.isShown,
  };
}
