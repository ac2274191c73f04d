/*
 * Shows one of three views in a full-screen modal, chosen by `status`: the incoming call, the call
 * itself, or the outcome form once it has ended. The call's state comes from the parent and
 * actions go back through callbacks. Only the keypad's state is kept here, above the views, so it
 * outlasts a change between them until `close` clears it.
 */
import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import type { CallStatus } from './call-controller';
import { InCallView } from './in-call-view';
import { IncomingView } from './incoming-view';
import { OutcomeSheet } from './outcome-sheet';
import type { CallOutcome } from './outcomes';

type Props = {
  visible: boolean;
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
  onDisposition: (outcome: CallOutcome, note: string) => void;
};

/**
 * Limits the display only: `onDigit` still gets each key pressed.
 */
const MOST_DIGITS_SHOWN = 32;

/** Covers the screen from the first ring to the note about how the call went. */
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
  const [keypadOpen, setKeypadOpen] = useState(false);
  const [digits, setDigits] = useState('');

  // Resets the keypad before telling the parent, so the next call doesn't start with the digits of
  // this one.
  const close = () => {
    setKeypadOpen(false);
    setDigits('');
    onClose();
  };
  // What Android's back button does depends on the status: it closes an ended call and rejects an
  // incoming one. Any other status, such as 'ringing', has no entry here and falls through to
  // hanging up.
  const goBack = { ended: close, incoming: onReject }[status as string] ?? onHangup;

  return (
    <Modal
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={goBack}
    >
      <View style={st.scrim}>
        {status === 'ended' ? (
          <OutcomeSheet
            name={name}
            onSkip={close}
            onSave={(outcome, note) => {
              // The outcome is handed over first, while the parent still has the call open;
              // `close` then ends the overlay.
              onDisposition(outcome, note);
              close();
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
            digits={digits}
            muted={muted}
            speakerOn={speakerOn}
            keypadOpen={keypadOpen}
            onKeypad={() => setKeypadOpen(!keypadOpen)}
            onDigit={(key) => {
              onDigit(key);
              // Keeps the newest digits: with 32 shown, a 33rd key drops the first.
              setDigits((digits + key).slice(-MOST_DIGITS_SHOWN));
            }}
            onMute={onMute}
            onSpeaker={onSpeaker}
            onHangup={onHangup}
          />
        )}
      </View>
    </Modal>
  );
}

const st = StyleSheet.create({
  scrim: { flex: 1, backgroundColor: 'rgba(0,0,0,0.92)' },
});
