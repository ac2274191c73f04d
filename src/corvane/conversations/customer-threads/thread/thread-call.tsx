import { showAlert } from '@/core/device/dialogs';
import { personIdOf } from '@/core/session/person';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { GlassCircleButton } from '@/corvane/kit/ui/glass-top-bar';
import { dialable, NO_COMPANY_NUMBER, UNAVAILABLE } from '@/corvane/live/phone/call-from';
import { CallOverlay, overlayOf } from '@/corvane/live/phone/call-overlay';
import { useIncomingCall } from '@/corvane/live/phone/incoming-call-provider';
import { useTwilioCall, type CallController } from '@/corvane/live/phone/use-twilio-call';
import { saveCallDisposition } from '@/corvane/records/tasks/call-outcome';

import type { Recipient } from './recipient';

type Props = {
  recipient: Recipient;
  /** The company phone number used in the thread. */
  from: string;
};

/** The button that calls the contact of a thread. */
export function ThreadCall(props: Props) {
  const shared = useIncomingCall();
  return shared ? <CallButton {...props} call={shared} /> : <OwnCall {...props} />;
}

/**
 * A call button for users without a person record. They have no shared call connection, so it opens
 * its own.
 */
function OwnCall(props: Props) {
  const { title, shownPhone } = props.recipient;
  const personId = personIdOf(useAuth().user);
  const call = useTwilioCall(`mobile-${personId ?? 'anon'}`, { registerIncoming: false });
  return (
    <>
      <CallButton {...props} call={call} />
      <CallOverlay
        visible={call.status !== 'idle'}
        name={title}
        subtitle={shownPhone || undefined}
        status={call.status}
        {...overlayOf(call)}
        onDisposition={(outcome, note) => saveCallDisposition(title, outcome, note)}
      />
    </>
  );
}

function CallButton({ recipient, from, call }: Props & { call: CallController }) {
  const { address, title } = recipient;
  const placeCall = () => {
    // Don't dial the digits of an address such as "client:12" or "a1@x.com".
    const isPhone = !/^client:|@/.test(address);
    const number = dialable(recipient.recipient || (isPhone ? address : ''));
    if (!number) return showAlert('No phone number', 'This conversation has no number to call.');
    if (!call.available) return showAlert(...UNAVAILABLE);
    if (!from) return showAlert(...NO_COMPANY_NUMBER);
    void call.placeCall(number, from, title);
  };
  return <GlassCircleButton icon="call" label="Call" onPress={placeCall} />;
}
