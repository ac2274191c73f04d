import { httpStatus } from '@/core/api/errors';
import { Decided } from '@/core/api/make-once';
import { showAlert } from '@/core/device/dialogs';
import { ChangedMeanwhile, useKeptForm, type KeptForm } from '@/core/session/use-kept-form';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { joined } from '@/corvane/kit/format/words';

type Form<Fields> = KeptForm<Fields> & {
  title: string;
  /** What it belongs to, for who has left it: "Invoice #12". */
  about?: string;
  /** Said when it wasn't saved. What the server says about it takes the place of a mere text. */
  whyNot?: string | ((failure: unknown) => string);
  /** Heads an alert that says so, in place of a line in the form. */
  alertTitle?: string;
};

/** The fields that hold a text, or nothing. */
type TextNames<Fields> = {
  [Name in keyof Fields]-?: string extends Fields[Name] ? Name : never;
}[keyof Fields];

/**
 * What a `FormSheet` or a `FormPage` holds, and its way to the server:
 *
 *     <FormSheet {...form.frame} onSave={() => form.save(send)}>
 *       <TextField label="Name" required {...form.text('name')} />
 *       <DateField label="Due" {...form.field('due')} />
 *
 * Nothing that was typed is lost before it is stored, and a save that fails says so, wherever one is.
 */
export function useFormDraft<Fields extends object>({
  title,
  about,
  whyNot = 'Could not save. Please try again.',
  alertTitle,
  ...kept
}: Form<Fields>) {
  const space = useActiveWorkstation();
  const { save, ...form } = useKeptForm({ ...kept, place: `${kept.place} in ${space}` });
  const { fields, set, saving, failure, close } = form;
  const inWords = (reason: unknown) => {
    if (reason instanceof ChangedMeanwhile) return changedWords(reason);
    return whyNot instanceof Function ? whyNot(reason) : failureWords(reason, whyNot);
  };
  // That the session had ended is no news to somebody who has signed in again.
  const isNews =
    failure !== undefined && !(failure instanceof Decided) && httpStatus(failure) !== 401;
  return {
    ...form,
    /** In words, for a form without a frame. */
    whyNot: inWords,
    frame: {
      title,
      saving,
      error: isNews && !alertTitle ? inWords(failure) : null,
      onClose: saving ? null : close,
    },
    /** For a `TextField`. */
    text: <Name extends TextNames<Fields>>(name: Name) => ({
      value: String(fields[name] ?? ''),
      onChangeText: (text: string) => set(name, text as Fields[Name]),
    }),
    /** For any other field. */
    field: <Name extends keyof Fields>(name: Name) => ({
      value: fields[name],
      onChange: (value: Fields[Name]) => set(name, value),
    }),
    /** When it fails, the form says why; who has left it is told. */
    save: async (...[make, onSaved]: Parameters<typeof save>) => {
      const tellWhoLeft = (reason: unknown) => {
        const stays = `What you wrote in “${title}” is still there: open it again.`;
        showAlert('Not saved', joined([about, inWords(reason), stays], '\n\n'));
      };
      const soon = alertTitle ? undefined : tellWhoLeft;
      const { saved, failure: reason, left } = await save(make, onSaved, soon);
      if (left) tellWhoLeft(reason);
      else if (alertTitle && reason) showAlert(alertTitle, inWords(reason));
      return { saved, failure: reason };
    },
  };
}

const changedWords = ({ now }: ChangedMeanwhile) =>
  `Somebody has changed this meanwhile${now ? `, to “${now}”` : ''}. Save again to replace it with yours.`;
