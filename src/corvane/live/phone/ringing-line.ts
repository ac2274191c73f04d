import { afterSession, beforeSignOut } from '@/core/session/farewell';
import { noteCallUnderWay } from '@/corvane/kit/messaging/voice/call-under-way';

import { callServices } from './call-services';
import { nativeCalls } from './native-calls';
import { PhoneLine } from './phone-line';
import { unregister } from './registration';

/** Creates a `PhoneLine` that reports its calls to `noteCallUnderWay`. */
export function openLine(): PhoneLine {
  const line = new PhoneLine(callServices);
  let underWay = false;
  line.subscribe(() => {
    const now = ['connecting', 'ringing', 'connected'].includes(line.getState().status);
    // Report only changes of this `PhoneLine`: another one may have a call.
    if (now !== underWay) noteCallUnderWay(now);
    underWay = now;
  });
  return line;
}

/**
 * The `PhoneLine` for the signed-in user's incoming calls. It outlives the business area, so a call
 * goes on while another space opens.
 */
export const ringingLine = openLine();

/**
 * Ends all phone calls when the session ends. Must be set up at app start, because the phone rings
 * even before the user opens the business area.
 */
export function endCallsWithSession(): void {
  beforeSignOut(async () => {
    ringingLine.leave();
    await unregister(callServices);
  });
  // Clear the identity: a phone that is still registered then ignores the former user's calls.
  afterSession(() => {
    ringingLine.leave();
    nativeCalls()?.setIdentity('');
  });
}
