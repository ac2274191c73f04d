/*
 * Lets the user write a message, record a voice note or dictate, all from one bar. `Composer` owns
 * the recorder and the dictation flag, and the recorder's status picks the row: `WritingBar` while
 * idle, otherwise `RecordingBar`. The typed text belongs to the parent and comes back through
 * `value`. A microphone press either opens the dictation modal or starts the recorder, whose
 * finished file goes to `onSendAudio`.
 */
import { useState, type Ref } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GROWS_WITH_TEXT } from '@/core/device/grows-with-text';
import { useKeyboardVisible } from '@/core/device/keyboard';
import { useSettled } from '@/core/device/use-settled';
import { lengthOf } from '@/corvane/kit/format/length';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { GlassSurface } from '@/corvane/kit/ui/glass-surface';
import { uiStyles } from '@/corvane/kit/ui/styles';

import { BAR_HEIGHT, GlassButton, SendButton } from './composer-buttons';
import type { OutgoingFile } from './outgoing-file';
import { DictationModal } from './voice/dictation-modal';
import { LiveDot } from './voice/live-dot';
import { useSeconds } from './voice/use-seconds';
import { useVoiceRecorder } from './voice/use-voice-recorder';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  /** Adds an attach button and handles its press. */
  onAttach?: () => void;
  /** Called with a recorded voice note. */
  onSendAudio?: (file: OutgoingFile) => void;
  /** Called with dictated text, which replaces the typed text. */
  onDictateText?: (text: string) => void;
  /** Makes the microphone button start dictation instead of a voice note. Needs `onDictateText`. */
  dictation?: boolean;
  placeholder?: string;
  sending?: boolean;
  disabled?: boolean;
  /** Leaves out the padding for the phone's navigation bar, for a parent that already has it. */
  flushBottom?: boolean;
  inputRef?: Ref<TextInput>;
};

/** The input bar at the bottom of a conversation. The screen stores the typed text and sends it. */
export function Composer(props: Props) {
  const { onSendAudio, onDictateText, flushBottom = false } = props;
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardVisible();
  // With the keyboard up, or a parent that already pads, 8 is enough. Otherwise the padding
  // follows the bottom inset but never drops under 16: an inset of 34 gives 32, an inset of 0
  // gives 16.
  const paddingBottom = flushBottom || keyboard ? 8 : Math.max(16, bottom - 2);
  const recorder = useVoiceRecorder();
  const [dictating, setDictating] = useState(false);
  // Dictation needs both the flag and a handler for its text. With the flag alone, the microphone
  // falls back to voice notes if `onSendAudio` is given, and otherwise isn't offered.
  const dictates = !!props.dictation && !!onDictateText;
  const offersVoice = dictates || !!onSendAudio;

  // Finishing is asynchronous and may yield no file, in which case nothing is sent.
  const sendRecording = async () => {
    const file = await recorder.finish();
    if (file) onSendAudio?.(file);
  };

  // The recorder has to live in this component, above both rows, because `WritingBar` unmounts as
  // soon as the status leaves 'idle'. Each status other than 'idle' and 'kept' is shown as a
  // recording in progress.
  return (
    <View style={[styles.bar, { paddingBottom }]}>
      {recorder.status === 'idle' ? (
        <WritingBar
          {...props}
          onSpeak={
            offersVoice ? () => (dictates ? setDictating(true) : recorder.start()) : undefined
          }
        />
      ) : (
        <RecordingBar
          kept={recorder.status === 'kept'}
          onCancel={recorder.cancel}
          onSend={sendRecording}
        />
      )}
      {dictates && (
        <DictationModal
          visible={dictating}
          onSendText={onDictateText}
          onSendAudio={onSendAudio}
          onClose={() => setDictating(false)}
        />
      )}
    </View>
  );
}

/**
 * The slot at the end of the field holds one button. Sending, or text that isn't blank, shows the
 * send button; an empty field shows the microphone if `onSpeak` is given, and a disabled send
 * button if not. Text of spaces alone counts as empty. The field stays editable while sending, and
 * the return key adds a line break, so a message leaves through the button.
 */
function WritingBar(props: Props & { onSpeak?: () => void }) {
  const { value, onChangeText, onSend, onAttach, onSpeak, inputRef } = props;
  const { placeholder = 'Message', sending = false, disabled = false } = props;
  return (
    <>
      {onAttach && <GlassButton icon="add" label="Attach" disabled={sending} onPress={onAttach} />}
      <GlassSurface sheen={0.08} style={styles.pill}>
        <TextInput
          ref={inputRef}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.textMuted}
          value={value}
          onChangeText={onChangeText}
          editable={!disabled}
          multiline
          submitBehavior="newline"
          keyboardAppearance="dark"
          style={[styles.input, GROWS_WITH_TEXT]}
        />
        {sending || value.trim() || !onSpeak ? (
          <SendButton busy={sending} disabled={disabled || !value.trim()} onPress={onSend} />
        ) : (
          <Microphone onPress={onSpeak} />
        )}
      </GlassSurface>
    </>
  );
}

/**
 * The microphone button. It takes the place of the send button, so it ignores the second tap of a
 * double tap on that button.
 */
function Microphone({ onPress }: { onPress: () => void }) {
  // The hook is called here, not in `WritingBar`, so that its state starts afresh each time this
  // button appears. Until it reports true, the style switches off pointer events, which leaves the
  // look of the button unchanged.
  const settled = useSettled();
  return (
    <Pressable
      role="button"
      aria-label="Speak"
      hitSlop={8}
      style={({ pressed }) => [
        styles.microphone,
        !settled && styles.untouched,
        pressed && uiStyles.pressed,
      ]}
      onPress={onPress}
    >
      <Icon name="mic-outline" size={22} color={colors.text} />
    </Pressable>
  );
}

type RecordingProps = { kept: boolean; onCancel: () => void; onSend: () => void };

function RecordingBar({ kept, onCancel, onSend }: RecordingProps) {
  // The argument is true while recording and false once the recording is kept. The time stays on
  // screen in both states, so the count has to survive that change.
  const seconds = useSeconds(!kept);
  return (
    <>
      <GlassButton
        icon="trash-outline"
        label="Discard recording"
        color={colors.danger}
        onPress={onCancel}
      />
      <GlassSurface sheen={0.08} style={[styles.pill, styles.recording]}>
        {!kept && <LiveDot />}
        <Text style={styles.time}>{lengthOf(seconds)}</Text>
        <Text style={styles.hint} numberOfLines={2}>
          {kept ? 'Recorded. Tap → to send' : 'Recording… tap → to send'}
        </Text>
      </GlassSurface>
      <SendButton onPress={onSend} />
    </>
  );
}

/**
 * One line of text fills the bar height exactly: a line height of 22 plus 2 × 11 of padding is 44.
 * Change these together with `BAR_HEIGHT`, or the buttons no longer line up with the first line.
 * As the text grows, up to 120, `flex-end` keeps the buttons at the bottom edge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: spacing.sm,
    paddingHorizontal: 10,
    paddingTop: spacing.sm,
  },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
  },
  input: {
    flex: 1,
    minWidth: 0,
    maxHeight: 120,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingVertical: 11,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 22,
    color: colors.text,
  },
  microphone: {
    width: BAR_HEIGHT,
    height: BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  untouched: { pointerEvents: 'none' },
  recording: { alignItems: 'center', gap: spacing.sm, paddingHorizontal: 14 },
  time: {
    fontFamily: fonts.medium,
    fontSize: 15,
    lineHeight: 22,
    fontVariant: ['tabular-nums'],
    color: colors.text,
  },
  hint: {
    flex: 1,
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 17,
    color: colors.textSecondary,
  },
});
