/*
 * Picks one of three screens from a call's status and draws it in a full-screen layer: the outcome
 * sheet for 'ended', the answer screen for 'incoming', and the in-call screen for any other
 * status. State and actions arrive as props, most of which `overlayOf` takes from the call
 * controller. The note drafts are the only state reached past the props.
 */
import { StyleSheet, View } from 'react-native';

import { Layer } from '@/core/ui/layer';

import { useCallNotes } from './call-notes';
import { InCallView } from './in-call-view';
import { IncomingView } from './incoming-view';
import { OutcomeSheet } from './outcome-sheet';
import type { CallOutcome } from './outcomes';
import type { CallStatus } from './phone-line';
import type { CallController } from './use-twilio-call';

type Props = {
  visible: boolean;
  /**
   * Also the key of the note draft, so it has to stay the same from the first edit to skipping or
   * saving.
   */
  name: string;
  subtitle?: string;
  status: CallStatus;
  muted: boolean;
  speakerOn: boolean;
  duration?: number;
  onAccept: () => void;
  onReject: () => void;
  onMute: () => void;
  onSpeaker: () => void;
  onHangup: () => void;
  onDigit: (key: string) => void;
  onClose: () => void;
  /** Saves the call's outcome. Resolves to true once it was saved or discarded. */
  onDisposition: (outcome: CallOutcome, note: string) => Promise<boolean>;
};

/** Maps a call's state and actions to the props of `CallOverlay`. */
export const overlayOf = (call: CallController) => ({
  muted: call.muted,
  speakerOn: call.speakerOn,
  duration: call.duration,
  onAccept: call.acceptIncoming,
  onReject: call.rejectIncoming,
  onMute: call.toggleMute,
  onSpeaker: call.toggleSpeaker,
  onHangup: call.hangup,
  onDigit: call.sendDigits,
  onClose: call.reset,
});

/** The full-screen view of a call, from ringing to choosing its outcome. */
export function CallOverlay({
  visible,
  name,
  subtitle,
  status,
  muted,
  speakerOn,
  duration = 0,
  onAccept,
  onReject,
  onMute,
  onSpeaker,
  onHangup,
  onDigit,
  onClose,
  onDisposition,
}: Props) {
  const { drop } = useCallNotes();
  // Drop the draft too: `IncomingCallProvider` shows a stored draft again as soon as no call is
  // active.
  const skip = () => {
    drop(name);
    onClose();
  };
  // Going back acts on the call and doesn't merely hide it: while 'connecting', for example, it
  // hangs up.
  const goBack = status === 'ended' ? skip : status === 'incoming' ? onReject : onHangup;

  return (
    <Layer visible={visible} onClose={goBack}>
      <View style={styles.scrim}>
        {status === 'ended' ? (
          <OutcomeSheet
            name={name}
            onSkip={skip}
            onSave={(outcome, note) => {
              // The save starts first, then the overlay closes without waiting for it. The sheet
              // gets the promise and restores the draft if the result is false.
              const saved = onDisposition(outcome, note);
              onClose();
              return saved;
            }}
          />
        ) : status === 'incoming' ? (
          <IncomingView name={name} subtitle={subtitle} onAccept={onAccept} onReject={onReject} />
        ) : (
          <InCallView
            name={name}
            subtitle={subtitle}
            status={status}
            duration={duration}
            muted={muted}
            speakerOn={speakerOn}
            onDigit={onDigit}
            onMute={onMute}
            onSpeaker={onSpeaker}
            onHangup={onHangup}
          />
        )}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  scrim: { flex: 1, backgroundColor: 'rgba(0,0,0,0.92)' },
});
