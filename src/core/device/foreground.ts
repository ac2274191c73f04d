import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export const isInForeground = (): boolean =>
  AppState.currentState !== 'background' && AppState.currentState !== 'inactive';

/** Whether the app is in the foreground. Used to pause polling in the background. */
export const useForeground = (): boolean =>
  useSyncExternalStore(
    (listener) => {
      const subscription = AppState.addEventListener('change', listener);
      return () => subscription.remove();
    },
    isInForeground,
    () => true,
  );

/** Resolves once the app is in the foreground. A system dialog puts it in the background, too. */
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
