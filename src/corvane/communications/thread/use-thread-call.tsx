import { showAlert } from '@/core/device/dialogs';
import { personIdOf } from '@/core/session/person';
import { dialable, NO_COMPANY_NUMBER, UNAVAILABLE } from '@/corvane/calls/call-from';
import { CallOverlay } from '@/corvane/calls/call-overlay';
import { useIncomingCall } from '@/corvane/calls/incoming-call-provider';
import { saveCallDisposition } from '@/corvane/calls/outcomes';
import { useTwilioCall } from '@/corvane/calls/use-twilio-call';
import { useAuth } from '@/corvane/session/use-auth';

import type { Recipient } from './recipient';

/**
 * Calls the contact of a thread from the number that the thread goes through. `overlay` shows the call
 * of somebody for whom the area itself has none, being no person in the firm's books.
 */
export function useThreadCall({ recipient, address, title, shownPhone }: Recipient, from: string) {
  const shared = useIncomingCall();
  const personId = personIdOf(useAuth().user);
  const own = useTwilioCall(`mobile-${personId ?? 'anon'}`, { registerIncoming: false });
  const call = shared ?? own;

  const placeCall = () => {
    // Some addresses have digits and are no phone all the same.
    const isPhone = !/^client:|@/.test(address);
    const number = dialable(recipient || (isPhone ? address : ''));
    if (!number) return showAlert('No phone number', 'This conversation has no number to call.');
    if (!call.available) return showAlert(...UNAVAILABLE);
    if (!from) return showAlert(...NO_COMPANY_NUMBER);
    void call.placeCall(number, from, title);
  };

  const overlay = (
    <CallOverlay
      visible={own.status !== 'idle'}
      name={title}
      subtitle={shownPhone || undefined}
      status={own.status}
      muted={own.muted}
      speakerOn={own.speakerOn}
      duration={own.duration}
      onAccept={own.acceptIncoming}
      onReject={own.rejectIncoming}
      onMute={own.toggleMute}
      onSpeaker={own.toggleSpeaker}
      onHangup={own.hangup}
      onDigit={own.sendDigits}
      onClose={own.reset}
      onDisposition={(outcome, note) => saveCallDisposition(title, outcome, note)}
    />
  );
  return { placeCall, overlay };
}
