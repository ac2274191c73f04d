import { useEffect, useState, useSyncExternalStore } from 'react';

const DOUBLE_TAP_MS = 300;

/**
 * False at first, while the second tap on what opened this may still come: it would press whatever
 * stands in the same place here. It begins anew whenever `since` changes.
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

/** What a tap has closed is gone before a second one comes, which would press what lay beneath. */
export function restBeneath(): void {
  clearTimeout(resting);
  resting = setTimeout(() => {
    resting = undefined;
    tell();
  }, DOUBLE_TAP_MS);
  tell();
}

/** Whether something has just closed over this. */
export const useResting = (): boolean =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => resting !== undefined,
    () => false,
  );
