/*
 * Draws a call in progress: the caller on top, the keypad when it is open, and the call controls
 * below. It keeps no state, so mute, speaker, keypad and digits all change through the callbacks
 * and return as props. One line under the caller serves three purposes: pressed digits, running
 * time or status text.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { colors, fonts, spacing } from '@/corvane/theme/tokens';

import { CallButton } from './call-button';
import type { CallStatus } from './call-controller';
import { Caller } from './caller';

type Props = {
  name: string;
  subtitle?: string;
  status: CallStatus;
  /**
   * In whole seconds, since `clock` prints the remainder as it is.
   */
  duration: number;
  digits: string;
  muted: boolean;
  speakerOn: boolean;
  keypadOpen: boolean;
  onKeypad: () => void;
  onDigit: (key: string) => void;
  onMute: () => void;
  onSpeaker: () => void;
  onHangup: () => void;
};

/**
 * In reading order, three to a row; the row breaks come from the keypad's width in the styles.
 */
const KEYS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '*', '0', '#'];

/**
 * The `Record` type makes the compiler demand a text here for any status added to `CallStatus`.
 */
const STATUS_TEXT: Record<CallStatus, string> = {
  idle: '',
  incoming: 'Incoming call…',
  connecting: 'Connecting…',
  ringing: 'Ringing…',
  connected: 'Connected',
  ended: 'Call ended',
};

/**
 * Minutes aren't padded and don't turn into hours: 65 gives 1:05, and 3600 gives 60:00.
 */
const clock = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

export function InCallView(call: Props) {
  const { status, duration, digits, keypadOpen } = call;
  // Digits come first, so once a key has been pressed they replace the time or status, even after
  // the keypad is folded away. Without digits, a connected call shows its time and any other
  // status its text.
  const standing = digits || (status === 'connected' ? clock(duration) : STATUS_TEXT[status]);

  return (
    <SafeAreaView style={st.screen}>
      <Caller
        name={call.name || 'Calling…'}
        subtitle={call.subtitle}
        status={standing}
        compact={keypadOpen}
      />
      {keypadOpen && (
        <View style={st.keypad}>
          {KEYS.map((key) => (
            <Pressable
              key={key}
              role="button"
              onPress={() => call.onDigit(key)}
              style={({ pressed }) => [st.key, pressed && st.keyPressed]}
            >
              <Text style={st.keyText}>{key}</Text>
            </Pressable>
          ))}
        </View>
      )}
      <View style={st.controls}>
        <View style={st.row}>
          <CallButton
            icon={call.muted ? 'mic-off' : 'mic'}
            label="Mute"
            on={call.muted}
            onPress={call.onMute}
          />
          <CallButton icon="keypad" label="Keypad" on={keypadOpen} onPress={call.onKeypad} />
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

/**
 * The keypad's width fits exactly three keys and two gaps: 3 × 80 + 2 × 12 = 264. Changing a key's
 * width or the gap without it would break the rows of three.
 */
const st = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingHorizontal: spacing.xl,
    paddingTop: 48,
    paddingBottom: 32,
  },
  keypad: { width: 264, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  key: {
    width: 80,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface3,
  },
  keyPressed: { backgroundColor: colors.surface4 },
  keyText: { fontFamily: fonts.medium, fontSize: 24, color: colors.text },
  controls: { alignItems: 'center', gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.lg },
});
