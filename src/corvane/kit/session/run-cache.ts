import { useSyncExternalStore } from 'react';

/** Answers that hold until the app ends, whoever is signed in. Their readers see them arrive. */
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
