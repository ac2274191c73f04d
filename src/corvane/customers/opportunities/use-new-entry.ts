import { Decided } from '@/core/api/make-once';
import { useDraft } from '@/core/session/use-draft';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { useJobs } from '@/corvane/kit/data/use-jobs';

type Options<Fields> = {
  /** Identifies the list, such as `note on opportunity 12`. */
  place: string;
  /** The name of the record that the list belongs to, for the failure alert. */
  title: string;
  /** The empty draft. If it is an object, define it outside the component. */
  empty: Fields;
  add: (fields: Fields) => Promise<unknown>;
  /** The text that the list shows while the entry is being added. */
  inWords: (fields: Fields) => string;
  /** The error message if adding fails. */
  failure: string;
  /** Opens the screen where the user can retry. */
  open?: () => void;
};

/**
 * The draft of a new list entry. The field is cleared while the entry is being added. If that
 * fails, the draft is restored, even after the session ended.
 */
export function useNewEntry<Fields>(options: Options<Fields>) {
  const { place, title, empty, add, inWords, failure, open } = options;
  const { draft, setDraft, clear, send } = useDraft(place, empty);
  const { busy, failed, content: adding, run } = useJobs<string>(place, title);
  useForgetOnLeave(() => {
    if (!busy && !failed) clear();
  });

  // Clearing the field discards a failed entry, so that the next text counts as a new one, not as
  // its correction.
  const setFields: typeof setDraft = (next) => (next === empty ? clear() : setDraft(next));

  const addOne = async () => {
    const added = send((fields) => add(fields).catch(unlessDeclined));
    clear();
    const reason = await added;
    if (reason) throw reason;
  };
  const submit = () =>
    run('add', addOne, 'Error', { content: inWords(draft), whyNot: failure, open });
  return {
    fields: draft,
    setFields,
    adding,
    busy,
    submit,
    /** The props for a `Composer`, if the draft is a single text. */
    composer: { value: draft, onChange: setFields, busy, onSubmit: submit },
  };
}

/** After a failure the draft returns to the field, unless the user chose "Don't save it again". */
function unlessDeclined(failure: unknown): void {
  if (!(failure instanceof Decided && failure.isStored)) throw failure;
}

export type NewEntry<Fields> = ReturnType<typeof useNewEntry<Fields>>;
