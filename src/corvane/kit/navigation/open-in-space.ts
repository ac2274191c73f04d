import { useSyncExternalStore } from 'react';

/** A route as text, and the firm's space in which it opens. */
export type Destination = { space: number; route: string };

let waiting: Destination | null = null;
const listeners = new Set<() => void>();

/**
 * Opens a screen of the business area in the given space, from anywhere in the app. Pass null to
 * clear the destination once the user has arrived or turned back.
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
