import { focusManager, onlineManager } from '@tanstack/react-query';
import { AppState } from 'react-native';

let stopCurrent: (() => void) | undefined;

/**
 * Tells the query caches whether the app is in the foreground. The caches always count as online,
 * so that every request is tried: its failure shows whether there is a connection.
 */
export function startQueryFocusTracking(): () => void {
  stopCurrent?.();
  const subscription = AppState.addEventListener('change', (state) =>
    focusManager.setFocused(state === 'active'),
  );
  onlineManager.setEventListener(() => undefined);
  onlineManager.setOnline(true);
  const stop = () => subscription.remove();
  stopCurrent = stop;
  return stop;
}
