import { useSyncExternalStore } from 'react';

/** A route as text, and the firm's space in which it opens. */
export type Destination = { space: number; route: string };

let waiting: Destination | null = null;
const listeners = new Set<() => void>();

/**
 * Opens a screen of the business area in its own space, wherever the person is by now. Null for who has
 * arrived there, or turned back on the way.
 */
export function openInSpace(destination: Destination | null): void {
  waiting = destination;
  listeners.forEach((listener) => listener());
}

export const useDestination = (): Destination | null =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => waiting,
    () => null,
  );
