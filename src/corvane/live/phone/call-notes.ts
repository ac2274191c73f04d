import { useDraft } from '@/core/session/use-draft';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import type { CallOutcome } from './outcomes';

export type CallNote = { outcome?: CallOutcome; note: string };

const NONE: Record<string, CallNote> = {};

/** What was noted of calls and is neither saved nor given up, by the name of the other party. */
export function useCallNotes() {
  const { draft: notes, setDraft } = useDraft(`call notes ${useActiveWorkstation()}`, NONE);
  return {
    notes,
    write: (name: string, note: CallNote) => setDraft((known) => ({ ...known, [name]: note })),
    drop: (name: string) =>
      setDraft((known) =>
        Object.fromEntries(Object.entries(known).filter(([other]) => other !== name)),
      ),
  };
}
