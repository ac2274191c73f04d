import { useEffect, useState, useSyncExternalStore } from 'react';

const DOUBLE_TAP_MS = 300;

/**
 * False for a moment after mounting, and after `since` changes. Ignore touches until it is true, so
 * that the second tap of a double tap doesn't press the newly opened view.
 */
export function useSettled(since?: boolean): boolean {
  const [settled, setSettled] = useState<{ since?: boolean }>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled({ since }), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [since]);
  return !!settled && settled.since === since;
}

let resting: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

/**
 * Call this when an overlay closes. It briefly blocks touches on the screen below, so that the
 * second tap of a double tap does nothing there.
 */
export function restBeneath(): void {
  clearTimeout(resting);
  resting = setTimeout(() => {
    resting = undefined;
    tell();
  }, DOUBLE_TAP_MS);
  tell();
}

/** Whether an overlay has just closed, so that touches should be ignored. */
export const useResting = (): boolean =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => resting !== undefined,
    () => false,
  );
