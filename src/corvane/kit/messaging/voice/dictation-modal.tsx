/*
 * Runs one dictation per opening of the sheet and hands the result to the caller as text or as a
 * recorded file. The transcript comes from the dictation hook. Switching to audio first stops the
 * dictation, then starts the recorder, and once that runs the recording view replaces the
 * dictation view. Sending and switching go through `run`, whose `busy` flag disables buttons
 * meanwhile. The ways out end in `close`, which calls `onClose` only while this sheet is still
 * mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { lengthOf } from '@/corvane/kit/format/length';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { Button } from '@/corvane/kit/ui/button';

import type { OutgoingFile } from '../outgoing-file';
import type { DictationFailure, DictationStatus } from './dictation';
import { LiveDot } from './live-dot';
import { transcriptText } from './transcript';
import { TranscriptBox } from './transcript-box';
import { useRealtimeDictation } from './use-realtime-dictation';
import { useSeconds } from './use-seconds';
import { useVoiceRecorder } from './use-voice-recorder';

type Props = {
  visible: boolean;
  /**
   * Called with the transcript once dictation has stopped, just before `onClose`.
   */
  onSendText: (text: string) => void;
  /** Called with a recorded voice note. If omitted, the user can only dictate text. */
  onSendAudio?: (file: OutgoingFile) => void;
  onClose: () => void;
};

/**
 * A sheet that starts dictation when it opens. The user can also switch to recording a voice note.
 */
export function DictationModal({ visible, ...sheet }: Props) {
  // Unmounting, rather than hiding, gives each opening fresh state and lets the hooks' cleanup
  // release the dictation and cancel the recorder.
  return visible ? <DictationSheet {...sheet} /> : null;
}

/**
 * Keyed by both unions, so a new status or failure doesn't compile without a label. `error` and
 * `fallback` can be blank because a failure takes precedence: with status `fallback` and failure
 * `connect`, the `connect` text is shown.
 */
const STATUS_TEXT: Record<DictationStatus | DictationFailure, string> = {
  idle: '',
  connecting: 'Connecting…',
  listening: 'Listening',
  done: 'Stopped',
  error: '',
  fallback: '',
  connect: "Couldn't connect — record & send",
  permission: 'Microphone off',
  token: 'Server unavailable',
  'no-transcript': 'No speech heard',
};

function DictationSheet({ onSendText, onSendAudio, onClose }: Omit<Props, 'visible'>) {
  const dictation = useRealtimeDictation();
  const recorder = useVoiceRecorder();
  const { busy, run } = useOneAtATime();
  const [stopped, setStopped] = useState(false);
  // `opening` covers the time from pressing "Send audio" until the recorder has started, during
  // which the dictation view stays up.
  const [audio, setAudio] = useState<'opening' | 'recording' | null>(null);
  // Runs from the first render, so the time spent connecting counts too.
  const dictatedFor = useSeconds(!stopped);
  const open = useRef(false);
  const { start, status, failure } = dictation;
  const transcript = transcriptText(dictation);

  // `start` stays the same function for the life of the `Dictation`, so this doesn't restart
  // dictation on later renders. `open` is set here, not just initialised, so that an effect that
  // is run again after its cleanup marks the sheet as open again.
  useEffect(() => {
    open.current = true;
    void start();
    return () => {
      open.current = false;
    };
  }, [start]);

  /**
   * Closes the sheet, unless it was closed during an async step. `onClose` would then close a sheet
   * that has been opened since.
   */
  const close = () => {
    if (open.current) onClose();
  };
  // Freezes the timer at once. The returned promise lets callers wait until the microphone is
  // closed.
  const stop = () => {
    setStopped(true);
    return dictation.stop();
  };
  // Doesn't go through `run`, so it can begin while a send or a switch to audio is still pending.
  // Both sources are ended, because during a switch either may hold the microphone.
  const cancel = async () => {
    await Promise.all([stop(), recorder.cancel()]);
    close();
  };
  // Sends the text of the render in which the button was pressed. `stop` detaches the channel's
  // handlers before it first waits, so no later event adds to it.
  const sendText = () =>
    run(async () => {
      await stop();
      onSendText(transcript);
      close();
    });
  // The dictation must let go of the microphone before the recorder opens it, so the order of
  // these steps matters. If the recorder doesn't start, the sheet closes.
  const record = () =>
    run(async () => {
      setAudio('opening');
      await stop();
      if (await recorder.start()) setAudio('recording');
      else close();
    });
  // Without a file nothing is sent, but the sheet still closes.
  const sendRecording = () =>
    run(async () => {
      const file = await recorder.finish();
      if (file) onSendAudio?.(file);
      close();
    });

  // A separate component, so its timer starts at 0 instead of continuing the dictation time.
  if (audio === 'recording') {
    return (
      <RecordingSheet recorder={recorder} busy={busy} onCancel={cancel} onSend={sendRecording} />
    );
  }

  return (
    <BottomSheet
      visible
      closesOnTapOutside
      onClose={cancel}
      footer={
        <View style={styles.row}>
          <Button
            kind="secondary"
            title="Cancel"
            disabled={busy}
            style={styles.third}
            onPress={cancel}
          />
          {onSendAudio && (
            <Button
              kind="secondary"
              icon="mic"
              title="Send audio"
              busy={audio === 'opening'}
              disabled={busy}
              style={styles.third}
              onPress={record}
            />
          )}
          <Button
            icon="arrow-up"
            title="Send text"
            disabled={busy || !transcript}
            style={styles.third}
            onPress={sendText}
          />
        </View>
      }
    >
      <Head
        live={status === 'listening'}
        label={STATUS_TEXT[failure ?? status]}
        seconds={dictatedFor}
      />
      <TranscriptBox {...dictation} />
      {(status === 'connecting' || status === 'listening') && (
        <Button kind="secondary" icon="stop" title="Stop" onPress={stop} />
      )}
    </BottomSheet>
  );
}

type RecordingProps = {
  recorder: ReturnType<typeof useVoiceRecorder>;
  busy: boolean;
  onCancel: () => void;
  onSend: () => void;
};

function RecordingSheet({ recorder, busy, onCancel, onSend }: RecordingProps) {
  // Stops counting, but keeps its value, when the status is no longer `recording`: a note kept
  // after 12 seconds still shows 12.
  const seconds = useSeconds(recorder.status === 'recording');
  const kept = recorder.status === 'kept';
  return (
    <BottomSheet
      visible
      // Back is easily pressed by accident, so the first press only stops the recording.
      onClose={kept ? onCancel : recorder.keep}
      footer={
        <View style={styles.row}>
          <Button kind="secondary" title="Cancel" style={styles.third} onPress={onCancel} />
          <Button
            icon="arrow-up"
            title="Send recording"
            busy={busy}
            style={styles.rest}
            onPress={onSend}
          />
        </View>
      }
    >
      <Head live={!kept} label={kept ? 'Recorded' : 'Recording'} seconds={seconds} />
    </BottomSheet>
  );
}

/**
 * Only the label is a live region, so a screen reader announces a new status but not each passing
 * second.
 */
function Head({ live, label, seconds }: { live: boolean; label: string; seconds: number }) {
  return (
    <View style={styles.head}>
      {live && <LiveDot />}
      <Text style={styles.status} accessibilityLiveRegion="polite">
        {label}
      </Text>
      <Text style={styles.time}>{lengthOf(seconds)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 24 },
  status: { flex: 1, fontFamily: fonts.medium, fontSize: 15, lineHeight: 22, color: colors.text },
  time: {
    fontFamily: fonts.regular,
    fontSize: 15,
    lineHeight: 22,
    fontVariant: ['tabular-nums'],
    color: colors.textSecondary,
  },
  row: { flexDirection: 'row', gap: spacing.sm },
  /** Puts the button's icon above its label, since they don't fit side by side. */
  third: { flex: 1, flexDirection: 'column', gap: 2, minHeight: 60, paddingHorizontal: 4 },
  rest: { flex: 2, minHeight: 60 },
});
