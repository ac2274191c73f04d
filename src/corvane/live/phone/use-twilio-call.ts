import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';

import { callServices } from './call-services';
import { attendCalls } from './native-calls';
import type { CallState, PhoneLine } from './phone-line';
import { registerForIncoming } from './registration';
import { openLine, ringingLine } from './ringing-line';
import { isTwilioVoiceAvailable } from './voice-sdk';

/** The call as screens see it: its state and what can be done with it. */
export type CallController = CallState & PhoneLine['actions'] & { available: boolean };

/**
 * Calls in the name of an identity; while the screen shows, incoming ones too unless told not. Without
 * those the line is the screen's own, and its call ends with the screen.
 */
export function useTwilioCall(
  identity: string,
  { registerIncoming = true }: { registerIncoming?: boolean } = {},
): CallController {
  const [ownLine] = useState(openLine);
  const line = registerIncoming ? ringingLine : ownLine;
  const state = useSyncExternalStore(line.subscribe, line.getState);

  useEffect(() => {
    line.setIdentity(identity);
    if (!registerIncoming) return line.leave;
    const steps = [registerForIncoming(callServices, identity, line.hearInvite), attendCalls()];
    return () => steps.forEach((undo) => undo());
  }, [line, identity, registerIncoming]);

  const available = isTwilioVoiceAvailable();
  return useMemo(() => ({ ...line.actions, ...state, available }), [line, state, available]);
}
