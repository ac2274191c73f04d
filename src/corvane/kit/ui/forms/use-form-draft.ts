import { useState } from 'react';

import { useDraft } from '@/core/session/use-draft';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

const UNCHANGED = {};

/**
 * The fields of a form that opens over any screen. What was typed stays until it is saved or the form
 * is closed; a field that nobody touched follows its default, also when that arrives late. Its place
 * is the one it opened with: a name in it may change meanwhile.
 */
export function useFormDraft<Fields extends object>(
  openedAt: string,
  defaults: Fields,
  onClose: () => void,
) {
  const [place] = useState(openedAt);
  const space = useActiveWorkstation();
  const { draft, setDraft, clear, sending, failure, send, isShown } = useDraft<Partial<Fields>>(
    `${place} in ${space}`,
    UNCHANGED,
  );
  const fields = { ...defaults, ...draft };
  return {
    fields,
    /** Takes a function for what depends on the fields as they are by then. */
    change: (some: Partial<Fields> | ((now: Fields) => Partial<Fields>)) =>
      setDraft((now) => ({
        ...now,
        ...(some instanceof Function ? some({ ...defaults, ...now }) : some),
      })),
    sending,
    failure,
    /** Once at a time. Resolves to the failure, if any; then everything stays. */
    send: (deliver: (fields: Fields) => Promise<unknown>) => send(() => deliver(fields)),
    /** Gives up what was typed, unless it is on its way. */
    close: () => {
      if (!sending) clear();
      onClose();
    },
    /** False once the form was closed: then nobody waits for what it made. */
    isShown,
  };
}
