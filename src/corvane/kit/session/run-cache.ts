import { useSyncExternalStore } from 'react';

/**
 * An in-memory cache that lasts until the app exits, across sign-ins. `useEntry` re-renders when
 * its entry arrives.
 */
export function createRunCache<Key, Value>() {
  const held = new Map<Key, Value>();
  const listeners = new Set<() => void>();

  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    has: (key: Key) => held.has(key),
    add: (entries: Iterable<[Key, Value]>) => {
      for (const [key, value] of entries) held.set(key, value);
      listeners.forEach((listener) => listener());
    },
    useEntry: (key: Key | null) =>
      useSyncExternalStore(subscribe, () => (key === null ? undefined : held.get(key))),
  };
}
