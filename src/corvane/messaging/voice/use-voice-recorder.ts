/*
 * Holds one `VoiceRecorder` for the component's lifetime and renders on its status; losing the
 * front calls `keep`, and unmounting calls `cancel`.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { useInFront } from './use-in-front';
import { VoiceRecorder } from './voice-recorder';

export function useVoiceRecorder() {
  const [recorder] = useState(() => new VoiceRecorder());
  const status = useSyncExternalStore(recorder.subscribe, recorder.getStatus);
  const inFront = useInFront();

  useEffect(() => {
    if (!inFront) recorder.keep();
  }, [recorder, inFront]);
  useEffect(() => () => void recorder.cancel(), [recorder]);

  // Called apart from the instance, so these must not depend on the caller for `this`.
  const { start, keep, finish, cancel } = recorder;
  return { status, start, keep, finish, cancel };
}
