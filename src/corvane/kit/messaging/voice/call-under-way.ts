/*
 * Keeps one app-wide flag that plain functions read directly and that components follow through a
 * set of listeners.
 */
import { useSyncExternalStore } from 'react';

let underWay = false;
const listeners = new Set<() => void>();

/** Whether a call is using the phone's microphone and speaker. */
export const isCallUnderWay = (): boolean => underWay;

export const useCallUnderWay = (): boolean => useSyncExternalStore(listen, isCallUnderWay);

export function noteCallUnderWay(now: boolean): void {
  // Repeating the current value wakes no listener.
  if (now === underWay) return;
  underWay = now;
  listeners.forEach((listener) => listener());
}

function listen(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
