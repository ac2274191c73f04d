/*
 * Shows a call being set up or in progress, with buttons for mute, keypad, speaker and hanging up.
 * Mute, speaker and duration come from the parent, while the open keypad and the typed digits are
 * kept here and are lost when the view unmounts. A key press goes both to the call and to the
 * digits on display.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { lengthOf } from '@/corvane/kit/format/length';
import { spacing } from '@/corvane/kit/theme/tokens';

import { CallButton } from './call-button';
import { Caller } from './caller';
import { Keypad } from './keypad';
import type { CallStatus } from './phone-line';

type Props = {
  name: string;
  subtitle?: string;
  status: CallStatus;
  /**
   * In seconds: 3 is shown as '0:03'.
   */
  duration: number;
  muted: boolean;
  speakerOn: boolean;
  onDigit: (key: string) => void;
  onMute: () => void;
  onSpeaker: () => void;
  onHangup: () => void;
};

const MOST_DIGITS_SHOWN = 32;
/**
 * In density-independent units. Below this height the picture is left out even while the keypad is
 * closed, for example on a phone held sideways.
 */
const LOW_WINDOW = 500;

/**
 * The `Record` type demands a text for each status, so a new status won't compile without one.
 */
const STATUS_TEXT: Record<CallStatus, string> = {
  idle: '',
  incoming: 'Incoming call…',
  connecting: 'Connecting…',
  ringing: 'Ringing…',
  connected: 'Connected',
  ended: 'Call ended',
};

export function InCallView(call: Props) {
  const { status, duration } = call;
  const [keypadOpen, setKeypadOpen] = useState(false);
  const [digits, setDigits] = useState('');
  const { height } = useWindowDimensions();
  const tight = keypadOpen || height < LOW_WINDOW;
  // Typed digits come first and stay after the keypad is closed. Without digits, a call connected
  // for 3 seconds reads '0:03' and a ringing one 'Ringing…'.
  const standing = digits || (status === 'connected' ? lengthOf(duration) : STATUS_TEXT[status]);

  const type = (key: string) => {
    call.onDigit(key);
    // Keeps the last 32 characters, so a 33rd pushes out the first. This shortens only the
    // display, as each key has been passed on by itself. The update function builds on the latest
    // value, so quick presses aren't lost.
    setDigits((typed) => (typed + key).slice(-MOST_DIGITS_SHOWN));
  };

  return (
    <SafeAreaView style={[styles.screen, tight && styles.tight]}>
      {/* Caller and keypad scroll in a low window, to keep the hang-up button visible. */}
      <ScrollView style={styles.upper} contentContainerStyle={styles.upperContent}>
        <Caller
          name={call.name || 'Calling…'}
          subtitle={call.subtitle}
          status={standing}
          compact={tight}
        />
        {keypadOpen && <Keypad onKey={type} />}
      </ScrollView>
      <View style={styles.controls}>
        <View style={styles.row}>
          <CallButton
            icon={call.muted ? 'mic-off' : 'mic'}
            label="Mute"
            on={call.muted}
            onPress={call.onMute}
          />
          <CallButton
            icon="keypad"
            label="Keypad"
            on={keypadOpen}
            onPress={() => setKeypadOpen(!keypadOpen)}
          />
          <CallButton
            icon={call.speakerOn ? 'volume-high' : 'volume-medium'}
            label="Speaker"
            on={call.speakerOn}
            onPress={call.onSpeaker}
          />
        </View>
        <CallButton
          icon="call"
          spokenLabel="Hang up"
          color="#E5484D"
          size={72}
          turned
          onPress={call.onHangup}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    gap: spacing.lg,
    paddingHorizontal: spacing.xl,
    paddingTop: 48,
    paddingBottom: 32,
  },
  // Less padding while the keypad is open or the window is low.
  tight: { paddingTop: spacing.lg },
  upper: { flex: 1 },
  upperContent: { flexGrow: 1, alignItems: 'center', gap: spacing.lg },
  controls: { alignItems: 'center', gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.lg },
});
