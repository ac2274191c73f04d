/*
 * Checks that starting the tracking twice leaves a single app-state listener, and that only
 * 'active' counts as focused. The fake subscription keeps its listeners in a set, so its size
 * shows both a leftover listener and a removal.
 */
import { focusManager } from '@tanstack/react-query';
import { AppState, type AppStateStatus } from 'react-native';

import { startQueryFocusTracking } from './focus-tracking';

test('one subscription follows the app, however often tracking starts', () => {
  const listening = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listening.add(listener as never);
    return { remove: () => listening.delete(listener as never) } as never;
  });

  startQueryFocusTracking();
  const stop = startQueryFocusTracking();
  expect(listening.size).toBe(1);

  const [tell] = listening;
  for (const state of ['inactive', 'active', 'background'] as const) {
    tell!(state);
    expect(focusManager.isFocused()).toBe(state === 'active');
  }
  stop();
  expect(listening.size).toBe(0);
});
