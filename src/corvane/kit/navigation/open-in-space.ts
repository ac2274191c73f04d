import { useSyncExternalStore } from 'react';

/** A route of the business area, and the id of the workstation (space) in which to open it. */
export type Destination = { space: number; route: string };

let waiting: Destination | null = null;
const listeners = new Set<() => void>();

/**
 * Opens a screen of the business area in the given workstation, from anywhere in the app. Pass null
 * to clear the destination once the user has arrived or turned back.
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
