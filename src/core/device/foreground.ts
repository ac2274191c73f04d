import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export const isInForeground = (): boolean =>
  AppState.currentState !== 'background' && AppState.currentState !== 'inactive';

/** Whether the app is in front, so that nothing is polled while nobody looks. */
export const useForeground = (): boolean =>
  useSyncExternalStore(
    (listener) => {
      const subscription = AppState.addEventListener('change', listener);
      return () => subscription.remove();
    },
    isInForeground,
    () => true,
  );

/** Waits until the app is in front, which it isn't while the phone itself asks something. */
export function whenInForeground(): Promise<void> {
  if (isInForeground()) return Promise.resolve();
  return new Promise((resolve) => {
    const subscription = AppState.addEventListener('change', () => {
      if (!isInForeground()) return;
      subscription.remove();
      resolve();
    });
  });
}
