/*
 * Ties one `VoiceRecorder` to a component: its status drives rendering, `keep` is called when
 * listening isn't allowed, and unmounting cancels it.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { useKeepScreenOn } from '@/core/device/keep-screen-on';

import { useMayListen } from './use-may-listen';
import { VoiceRecorder } from './voice-recorder';

export function useVoiceRecorder() {
  // The initializer function runs only for the first render, so later ones reuse the same
  // recorder.
  const [recorder] = useState(() => new VoiceRecorder());
  const status = useSyncExternalStore(recorder.subscribe, recorder.getStatus);
  const mayListen = useMayListen();
  useKeepScreenOn(status === 'recording');

  useEffect(() => {
    if (!mayListen) recorder.keep();
  }, [recorder, mayListen]);
  useEffect(() => () => void recorder.cancel(), [recorder]);

  const { start, keep, finish, cancel } = recorder;
  return { status, start, keep, finish, cancel };
}
