import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';

import { CallController as Controller, type CallState } from './call-controller';
import { callServices } from './call-services';
import { isTwilioVoiceAvailable } from './voice-sdk';

/** The call as screens see it: its state and what can be done with it. */
export type CallController = CallState & Controller['actions'] & { available: boolean };

/** Calls in the name of an identity; while the screen shows, incoming ones too unless told not. */
export function useTwilioCall(
  identity: string,
  { registerIncoming = true }: { registerIncoming?: boolean } = {},
): CallController {
  const [controller] = useState(() => new Controller(callServices));
  const state = useSyncExternalStore(controller.subscribe, controller.getState);

  useEffect(() => {
    controller.setIdentity(identity);
    return registerIncoming ? controller.registerForIncoming() : undefined;
  }, [controller, identity, registerIncoming]);
  useEffect(() => controller.leave, [controller]);

  const available = isTwilioVoiceAvailable();
  return useMemo(
    () => ({ ...controller.actions, ...state, available }),
    [controller, state, available],
  );
}
