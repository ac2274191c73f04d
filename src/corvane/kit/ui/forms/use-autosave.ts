import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
import { inSpace, useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useAuth } from '@/corvane/kit/session/use-auth';

import * as autosave from './autosave';

type Options<Fields> = {
  /** What is edited, such as `company 12`. */
  record: string;
  title: string;
  /** What the record says. A field that nobody touched follows it. */
  start: Fields;
  /** What the record says by now: what nobody touched here is saved as it is there. */
  read?: () => Promise<Fields | null | undefined>;
  write: (fields: Fields, more?: object) => Promise<unknown>;
  /** How long somebody has to pause before `saveSoon` saves. */
  rest?: number;
  words?: autosave.Words;
  silent?: autosave.Source['silent'];
};

/**
 * The fields of a record that saves itself. The writes go out one after the other; what was changed is
 * also saved when its screen is left, and kept until the server has it. It belongs to the screen of the
 * record: the form in it may close and open again.
 */
export function useAutosave<Fields extends object>(options: Options<Fields>) {
  const { record, title, start, read, write, rest, words, silent } = options;
  const space = useActiveWorkstation();
  const key = `${useAuth().user?.id} ${space} ${record}`;
  const subscribe = useMemo(() => (listener: () => void) => autosave.listen(key, listener), [key]);
  const changes = useSyncExternalStore(subscribe, () => autosave.changesOf(key));
  const source = {
    title,
    start,
    // Also when they have changed to another space by then.
    read: read && (() => inSpace(space, read)),
    write: (...what: Parameters<typeof write>) => inSpace(space, () => write(...what)),
    words,
    silent,
  } as unknown as autosave.Source;
  useEffect(() => autosave.setSource(key, source));

  const inFront = useInFront();
  useEffect(() => (inFront ? autosave.show(key) : undefined), [inFront, key]);

  return {
    fields: { ...start, ...changes.typed } as Fields,
    status: changes.status,
    failure: changes.failure,
    unsaved: autosave.isUnsaved(changes, source.start),
    set: (fields: Partial<Fields>) => {
      autosave.keepSource(key, source);
      autosave.type(key, fields);
    },
    /** For a field that was left. */
    saveSoon: () => autosave.saveSoon(key, rest),
    /**
     * At once. `more` goes along with the fields, also when none was changed. Resolves to the failure, if
     * there was one.
     */
    save: (more?: object) => {
      autosave.keepSource(key, source);
      return autosave.save(key, { more });
    },
  };
}

export type Autosave<Fields extends object> = ReturnType<typeof useAutosave<Fields>>;
