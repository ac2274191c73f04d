import { afterSession, beforeSignOut } from '@/core/session/farewell';
import { noteCallUnderWay } from '@/corvane/kit/messaging/voice/call-under-way';

import { callServices } from './call-services';
import { nativeCalls } from './native-calls';
import { PhoneLine } from './phone-line';
import { unregister } from './registration';

/** A line of its own, for as long as somebody uses it. */
export function openLine(): PhoneLine {
  const line = new PhoneLine(callServices);
  let underWay = false;
  line.subscribe(() => {
    const now = ['connecting', 'ringing', 'connected'].includes(line.getState().status);
    // Only its own changes: another line may have a call.
    if (now !== underWay) noteCallUnderWay(now);
    underWay = now;
  });
  return line;
}

/**
 * The line that rings for who is signed in. It doesn't end with the business area: a call goes on while
 * another space opens.
 */
export const ringingLine = openLine();

/**
 * Has calls end with their session. To be said at the app's start: the phone also rings for who hasn't
 * opened the business area since then.
 */
export function endCallsWithSession(): void {
  beforeSignOut(async () => {
    ringingLine.leave();
    await unregister(callServices);
  });
  // Should the service not have heard of it, the phone lets their calls pass by.
  afterSession(() => {
    ringingLine.leave();
    nativeCalls()?.setIdentity('');
  });
}
