import { httpStatus } from '@/core/api/errors';
import { Decided } from '@/core/api/make-once';
import { showAlert } from '@/core/device/dialogs';
import { ChangedMeanwhile, useKeptForm, type KeptForm } from '@/core/session/use-kept-form';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { joined } from '@/corvane/kit/format/words';

type Form<Fields> = KeptForm<Fields> & {
  title: string;
  /** Names the record in the alert about a failed save, such as "Invoice #12". */
  about?: string;
  /**
   * The error message for a failed save. A function's result is always shown, a string only if the
   * server sends no message.
   */
  whyNot?: string | ((failure: unknown) => string);
  /** If set, a failed save shows an alert with this title instead of an inline error. */
  alertTitle?: string;
};

/** The names of the text fields. */
type TextNames<Fields> = {
  [Name in keyof Fields]-?: string extends Fields[Name] ? Name : never;
}[keyof Fields];

/**
 * The firm's form hook: the draft, props and save of a `FormSheet` or a `FormPage`.
 *
 *     <FormSheet {...form.frame} onSave={() => form.save(send)}>
 *       <TextField label="Name" required {...form.text('name')} />
 *       <DateField label="Due" {...form.field('due')} />
 *
 * A failed save keeps the draft and tells the user, even one who has left the form.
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
  // Don't show a 401 as an error: the user has signed in again by the time they see the form.
  const isNews =
    failure !== undefined && !(failure instanceof Decided) && httpStatus(failure) !== 401;
  return {
    ...form,
    /** Turns an error into its message, for a form that doesn't use `frame`. */
    whyNot: inWords,
    frame: {
      title,
      saving,
      error: isNews && !alertTitle ? inWords(failure) : null,
      onClose: saving ? null : close,
    },
    /** Props for a `TextField`. */
    text: <Name extends TextNames<Fields>>(name: Name) => ({
      value: String(fields[name] ?? ''),
      onChangeText: (text: string) => set(name, text as Fields[Name]),
    }),
    /** Props for any other field. */
    field: <Name extends keyof Fields>(name: Name) => ({
      value: fields[name],
      onChange: (value: Fields[Name]) => set(name, value),
    }),
    /** Saves the form. A failure shows in the form, or in an alert if the user has left. */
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
