import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';

import { noteCallUnderWay } from '@/corvane/kit/messaging/voice/call-under-way';

import { callServices } from './call-services';
import { attendCalls } from './native-calls';
import { PhoneLine, type CallState } from './phone-line';
import { isTwilioVoiceAvailable } from './voice-sdk';

/** The call as screens see it: its state and what can be done with it. */
export type CallController = CallState & PhoneLine['actions'] & { available: boolean };

/** Calls in the name of an identity; while the screen shows, incoming ones too unless told not. */
export function useTwilioCall(
  identity: string,
  { registerIncoming = true }: { registerIncoming?: boolean } = {},
): CallController {
  const [line] = useState(() => new PhoneLine(callServices));
  const state = useSyncExternalStore(line.subscribe, line.getState);

  useEffect(() => {
    line.setIdentity(identity);
    if (!registerIncoming) return;
    const steps = [line.registerForIncoming(), attendCalls()];
    return () => steps.forEach((undo) => undo());
  }, [line, identity, registerIncoming]);
  useEffect(() => line.leave, [line]);
  useEffect(
    () =>
      line.subscribe(() => {
        const { status } = line.getState();
        noteCallUnderWay(['connecting', 'ringing', 'connected'].includes(status));
      }),
    [line],
  );

  const available = isTwilioVoiceAvailable();
  return useMemo(() => ({ ...line.actions, ...state, available }), [line, state, available]);
}
