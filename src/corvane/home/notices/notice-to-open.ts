import { useSyncExternalStore } from 'react';

/** A route as text, and the firm's space in which it opens. */
export type NoticeToOpen = { space: number; route: string };

let waiting: NoticeToOpen | null = null;
const listeners = new Set<() => void>();

/** Leaves a notice for the business area, which opens it once the person is in its space. */
export function leaveNotice(notice: NoticeToOpen | null): void {
  waiting = notice;
  listeners.forEach((listener) => listener());
}

export const useNoticeToOpen = (): NoticeToOpen | null =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => waiting,
    () => null,
  );
