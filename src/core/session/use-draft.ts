import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { savingDraft } from '@/core/api/make-once';
import { underWay } from '@/core/jobs/jobs';

import { useAuth } from './auth-provider';

type Kept = {
  draft: unknown;
  /** Identifies the draft from its first send until it is cleared, however it is edited meanwhile. */
  identity?: object;
  sending?: boolean;
  /** Why it could not be sent the last time. */
  failure?: unknown;
  /** What came back here when something else had been begun. It is next. */
  behind?: Kept;
};

/** The person, or the session while nobody knows yet whose it is. */
const keyOf = (owner: number | string | null | undefined, place: string) => `${owner} ${place}`;

/** What people have begun to write, each under their own name. It lasts as long as the app runs. */
const kept = new Map<string, Kept>();
const listeners = new Map<string, Set<() => void>>();

function write(key: string, next: Kept | undefined): void {
  if (next) kept.set(key, next);
  else kept.delete(key);
  listeners.get(key)?.forEach((listener) => listener());
}

function listen(key: string, listener: () => void): () => void {
  const others = listeners.get(key) ?? new Set();
  listeners.set(key, others.add(listener));
  return () => {
    others.delete(listener);
    if (!others.size) listeners.delete(key);
  };
}

/** Hands a text on to another key, unless one is there or it is just being sent. */
function move(from: string, to: string): void {
  const found = kept.get(from);
  if (!found || found.sending || kept.has(to)) return;
  write(to, found);
  write(from, undefined);
}

/**
 * State for what a person writes in one place, such as `comment 12`. It is there again when they come
 * back, also after the session ended, until it is sent or given up with `clear`. `empty` stands where
 * nothing has been written: define it outside the component when it is an object.
 */
export function useDraft<Draft>(place: string, empty: Draft) {
  const { user, token } = useAuth();
  const key = keyOf(user?.id ?? token, place);
  const subscribe = useMemo(() => (listener: () => void) => listen(key, listener), [key]);
  const held = useSyncExternalStore(subscribe, () => kept.get(key));

  // What was written before the app knew who is there, as after a start on a bad line, is theirs.
  useEffect(() => {
    const early = keyOf(token, place);
    if (key === early) return;
    move(early, key);
    return listen(early, () => move(early, key));
  }, [key, place, token]);

  // Sending goes on when its screen is gone, and so must these.
  const actions = useMemo(() => {
    const current = () => {
      const before = kept.get(key);
      return before ? (before.draft as Draft) : empty;
    };
    const clear = () => write(key, kept.get(key)?.behind);
    return {
      /** Changes nothing while it is being sent: what is written then would be lost. */
      setDraft: (next: Draft | ((draft: Draft) => Draft)) => {
        const before = kept.get(key);
        if (before?.sending) return;
        const draft = next instanceof Function ? next(current()) : next;
        write(key, { ...before, draft });
      },
      /** Makes room for something new, also while it is being sent: should that fail, it comes back. */
      clear,
      /** Reads and clears it in one step, so that a second tap finds nothing. */
      take: (): Draft => {
        const draft = current();
        clear();
        return draft;
      },
      /**
       * Sends what is written, and clears it once that is done. Whoever leaves and comes back
       * meanwhile finds it on its way, and can't send it twice. Resolves to the failure, if any.
       * `isShown` tells `deliver` whether anybody still looks at what is being sent.
       */
      send: async (
        deliver: (draft: Draft, isShown: () => boolean) => Promise<unknown>,
      ): Promise<unknown> => {
        const { sending, behind, identity = {} } = kept.get(key) ?? {};
        if (sending) return undefined;
        const draft = current();
        const sent: Kept = { draft, sending: true, behind };
        const isHere = () => kept.get(key) === sent;
        write(key, sent);
        try {
          const isShown = () => isHere() && listeners.has(key);
          await underWay(savingDraft(identity, () => deliver(draft, isShown)));
          if (isHere()) clear();
          return undefined;
        } catch (failure) {
          const now = kept.get(key);
          // What was begun and erased again must not hide it.
          const isErased = now?.draft === empty && !now.sending;
          const begun = isHere() || isErased ? undefined : now;
          if (begun) begun.behind = { draft, identity, failure, behind: begun.behind };
          else write(key, { draft, identity, failure, behind: now?.behind });
          return failure;
        }
      },
      /** Whether any screen shows it now. */
      isShown: () => listeners.has(key),
      /** Whether what failed is there as it was, and not behind something newer. */
      hasFailed: (failure: unknown) => kept.get(key)?.failure === failure,
    };
  }, [key, empty]);
  return {
    draft: held ? (held.draft as Draft) : empty,
    sending: !!held?.sending,
    failure: held?.failure,
    ...actions,
  };
}
