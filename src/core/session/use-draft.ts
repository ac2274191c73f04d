import { useMemo, useSyncExternalStore } from 'react';

import { useAuth } from './auth-provider';

/** What people have begun to write, each under their own name. It lasts as long as the app runs. */
const kept = new Map<string, unknown>();
const listeners = new Set<() => void>();

function write(key: string, draft: unknown): void {
  if (draft === undefined) kept.delete(key);
  else kept.set(key, draft);
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * State for what a person writes in one place, such as `comment 12`. It is there again when they come
 * back, also after the session ended, until it is sent or given up with `clear`. `empty` stands where
 * nothing has been written: define it outside the component when it is an object.
 */
export function useDraft<Draft>(place: string, empty: Draft) {
  const key = `${useAuth().user?.id} ${place}`;
  const draft = useSyncExternalStore(
    subscribe,
    () => (kept.has(key) ? kept.get(key) : empty) as Draft,
  );
  // Sending goes on when its screen is gone, and so must these.
  const actions = useMemo(
    () => ({
      setDraft: (next: Draft) => write(key, next),
      clear: () => write(key, undefined),
      /** Clears it unless something else has been written since it was sent. */
      clearSent: (sent: Draft) => {
        if (kept.get(key) === sent) write(key, undefined);
      },
    }),
    [key],
  );
  return { draft, ...actions };
}
