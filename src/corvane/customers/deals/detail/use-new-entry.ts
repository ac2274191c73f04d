import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

type Options<Fields> = {
  /** The list and its deal, such as `note on deal 12`. */
  place: string;
  /** Define it outside the component when it is an object. */
  empty: Fields;
  add: (fields: Fields) => Promise<unknown>;
  /** What is said when that fails. */
  failure: string;
};

/**
 * What is being written for one of a deal's lists. It makes room for the next one while it is being
 * added. Should that fail, it is there again, also after the session ended.
 */
export function useNewEntry<Fields>({ place, empty, add, failure }: Options<Fields>) {
  const { draft, setDraft, clear, send } = useDraft(place, empty);
  const { busy, run } = useOneAtATime();
  const submit = () =>
    run(async () => {
      const added = send(add);
      clear();
      if (await added) showAlert('Error', failure);
    });
  return { fields: draft, setFields: setDraft, busy, submit };
}

export type NewEntry<Fields> = ReturnType<typeof useNewEntry<Fields>>;
