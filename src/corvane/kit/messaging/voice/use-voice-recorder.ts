import { useEffect, useState, useSyncExternalStore } from 'react';

import { useKeepScreenOn } from '@/core/device/keep-screen-on';

import { useInFront } from './use-in-front';
import { VoiceRecorder } from './voice-recorder';

export function useVoiceRecorder() {
  const [recorder] = useState(() => new VoiceRecorder());
  const status = useSyncExternalStore(recorder.subscribe, recorder.getStatus);
  const inFront = useInFront();
  useKeepScreenOn(status === 'recording');

  useEffect(() => {
    if (!inFront) recorder.keep();
  }, [recorder, inFront]);
  useEffect(() => () => void recorder.cancel(), [recorder]);

  const { start, keep, finish, cancel } = recorder;
  return { status, start, keep, finish, cancel };
}
