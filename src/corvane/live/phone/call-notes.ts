import { useDraft } from '@/core/session/use-draft';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { joined } from '@/corvane/kit/format/words';

import type { CallOutcome } from './outcomes';

export type CallNote = { outcome?: CallOutcome; note: string };

const NONE: Record<string, CallNote> = {};

/** Drafts of call notes, neither saved nor discarded yet, keyed by the other party's name. */
export function useCallNotes() {
  const { draft: notes, setDraft } = useDraft(`call notes ${useActiveWorkstation()}`, NONE);
  return {
    notes,
    write: (name: string, note: CallNote) => setDraft((known) => ({ ...known, [name]: note })),
    drop: (name: string) =>
      setDraft((known) =>
        Object.fromEntries(Object.entries(known).filter(([other]) => other !== name)),
      ),
    /** Restores a note that wasn't saved, together with one begun meanwhile about the same party. */
    putBack: (name: string, { outcome, note }: CallNote) =>
      setDraft((known) => ({
        ...known,
        [name]: {
          outcome: known[name]?.outcome ?? outcome,
          note: joined([note, known[name]?.note], '\n'),
        },
      })),
  };
}
