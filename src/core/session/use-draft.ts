import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { savingDraft } from '@/core/api/make-once';
import { underWay } from '@/core/jobs/under-way';

import { useAuth } from './auth-provider';

type Kept = {
  draft: unknown;
  /**
   * Identifies the draft from its first send until it is cleared, even if it is edited in between.
   */
  identity?: object;
  sending?: boolean;
  /** The error of the last failed send. */
  failure?: unknown;
  /**
   * An older draft whose send failed after the user had begun a new one. Restored when the new
   * draft is cleared.
   */
  behind?: Kept;
};

/** A draft's owner is the user id, or the token while the user's profile hasn't loaded. */
const keyOf = (owner: number | string | null | undefined, place: string) => `${owner} ${place}`;

/** All drafts, by owner and place. Kept in memory only. */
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

/** Moves a draft to another key, unless the draft is being sent or the key is taken. */
function move(from: string, to: string): void {
  const found = kept.get(from);
  if (!found || found.sending || kept.has(to)) return;
  write(to, found);
  write(from, undefined);
}

/**
 * State for a draft that outlives its screen and an expired session, until it is sent or cleared.
 *
 * `place` names the draft, such as `comment 12`, and must be unique in the whole app: hooks with
 * the same place share one value. `empty` is the value of a blank draft; if it is an object, define
 * it outside the component.
 */
export function useDraft<Draft>(place: string, empty: Draft) {
  const { user, token } = useAuth();
  const key = keyOf(user?.id ?? token, place);
  const subscribe = useMemo(() => (listener: () => void) => listen(key, listener), [key]);
  const held = useSyncExternalStore(subscribe, () => kept.get(key));

  // A draft begun before the profile loaded is stored under the token. Move it to the user's key.
  useEffect(() => {
    const early = keyOf(token, place);
    if (key === early) return;
    move(early, key);
    return listen(early, () => move(early, key));
  }, [key, place, token]);

  // The actions work on the store, not on React state, so that a send goes on after the screen
  // unmounts.
  const actions = useMemo(() => {
    const current = () => {
      const before = kept.get(key);
      return before ? (before.draft as Draft) : empty;
    };
    const clear = () => write(key, kept.get(key)?.behind);
    return {
      /** Ignored while the draft is being sent: a successful send would clear the edit. */
      setDraft: (next: Draft | ((draft: Draft) => Draft)) => {
        const before = kept.get(key);
        if (before?.sending) return;
        const draft = next instanceof Function ? next(current()) : next;
        write(key, { ...before, draft });
      },
      /** Clears the draft, even during a send. If that send fails, the sent draft is restored. */
      clear,
      /**
       * Returns the draft and clears it in one step, so that a second tap finds nothing to send.
       */
      take: (): Draft => {
        const draft = current();
        clear();
        return draft;
      },
      /**
       * Passes the draft to `deliver`, and clears it on success. Resolves to the error, if any. A
       * call during a running send does nothing. `isShown` tells `deliver` whether a screen still
       * shows the draft.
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
          // An emptied newer draft doesn't count: the failed one must show again.
          const isErased = now?.draft === empty && !now.sending;
          const begun = isHere() || isErased ? undefined : now;
          if (begun) begun.behind = { draft, identity, failure, behind: begun.behind };
          else write(key, { draft, identity, failure, behind: now?.behind });
          return failure;
        }
      },
      /** Whether a mounted component uses this draft. */
      isShown: () => listeners.has(key),
      /** Whether the current draft is the one that failed with this error, and not a newer one. */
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
