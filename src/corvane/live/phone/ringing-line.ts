import { noteCallUnderWay } from '@/corvane/kit/messaging/voice/call-under-way';

import { callServices } from './call-services';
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
 * For a sign-out, while the session still lasts: hangs up, and has no more calls ring here for who
 * leaves. On a bad line that takes as long as any request; it never fails.
 */
export async function leavePhoneLine(): Promise<void> {
  ringingLine.leave();
  await unregister(callServices);
}
