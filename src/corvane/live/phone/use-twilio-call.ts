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
 * Makes calls as `identity` and, with `registerIncoming`, receives them while mounted. Without
 * `registerIncoming` the screen gets its own `PhoneLine`, and its call ends on unmount.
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
