import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
import { inSpace, useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useAuth } from '@/corvane/kit/session/use-auth';

import * as autosave from './autosave';

type Options<Fields> = {
  /** The record's key, such as `company 12`. */
  record: string;
  title: string;
  /** The loaded values. Fields that the user hasn't edited follow later changes of `start`. */
  start: Fields;
  /**
   * Fetches the current record, so that a save keeps other users' changes to the unedited fields.
   */
  read?: () => Promise<Fields | null | undefined>;
  write: (fields: Fields, more?: object) => Promise<unknown>;
  /** The debounce of `saveSoon`, in ms. */
  rest?: number;
  words?: autosave.Words;
  silent?: autosave.Source['silent'];
};

/**
 * The fields of a record that is saved while the user edits it. Writes are queued. Edits are also
 * saved when the user leaves the screen, and kept until the server has them. Call it in the
 * record's screen, not in a form that may close and reopen.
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
    // Send the requests for the record's own workstation, even if the user has switched to another
    // one.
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
    /** A debounced save, for example when a field loses focus. */
    saveSoon: () => autosave.saveSoon(key, rest),
    /**
     * Saves now. `more` is extra request data, which is sent even without edits. Resolves to the
     * error, if any.
     */
    save: (more?: object) => {
      autosave.keepSource(key, source);
      return autosave.save(key, { more });
    },
  };
}

export type Autosave<Fields extends object> = ReturnType<typeof useAutosave<Fields>>;
