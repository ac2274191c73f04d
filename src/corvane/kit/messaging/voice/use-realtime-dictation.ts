/*
 * Ties one `Dictation` to a component: its state drives rendering, and it ends when listening is
 * no longer allowed or the component unmounts.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { useKeepScreenOn } from '@/core/device/keep-screen-on';

import { Dictation, FAILURE_MESSAGES } from './dictation';
import { useMayListen } from './use-may-listen';

export function useRealtimeDictation() {
  const [dictation] = useState(() => new Dictation());
  const state = useSyncExternalStore(dictation.subscribe, dictation.getState);
  const mayListen = useMayListen();
  useKeepScreenOn(state.status === 'connecting' || state.status === 'listening');

  useEffect(() => {
    if (!mayListen) dictation.leave();
  }, [dictation, mayListen]);
  useEffect(() => () => void dictation.release(), [dictation]);

  // These are arrow-function fields, so they work without the instance and stay the same between
  // renders.
  const { start, stop } = dictation;
  const error = state.failure && FAILURE_MESSAGES[state.failure];
  return { ...state, error, start, stop };
}
