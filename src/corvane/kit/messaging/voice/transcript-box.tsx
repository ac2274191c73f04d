/*
 * Draws a box with the transcript, or a hint while there is none, and the failure message below
 * it. The content comes in through props; the component itself holds only a reference to the
 * scroll view, to follow the newest words.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import type { DictationStatus } from './dictation';
import { transcriptText, type TranscriptState } from './transcript';

/**
 * `error` is the full message for the user, while `status` decides the hint and the message's
 * color.
 */
type Props = TranscriptState & { status: DictationStatus; error: string | null };

/** Shows the dictated text so far. The current sentence is dimmed, because it can still change. */
export function TranscriptBox({ final, partial, status, error }: Props) {
  const scroller = useRef<ScrollView>(null);
  // Text of spaces alone counts as none, because `transcriptText` trims it. With no text,
  // `fallback` hides the scroll area, whose hint would otherwise ask the user to speak. Text
  // dictated before a lost connection stays visible.
  const begun = transcriptText({ final, partial }) !== '';
  return (
    <View style={styles.box}>
      {(begun || status !== 'fallback') && (
        <ScrollView
          ref={scroller}
          nestedScrollEnabled
          style={styles.scroller}
          onContentSizeChange={() => scroller.current?.scrollToEnd({ animated: false })}
        >
          {begun ? (
            <Text style={styles.text}>
              {final}
              {final !== '' && partial !== '' && ' '}
              <Text style={styles.muted}>{partial}</Text>
            </Text>
          ) : (
            <Text style={[styles.text, styles.muted]}>
              {status === 'connecting' ? 'Setting up the mic…' : 'Start speaking…'}
            </Text>
          )}
        </ScrollView>
      )}
      {error && (
        <Text
          style={[styles.reason, status === 'error' && styles.failure]}
          accessibilityLiveRegion="polite"
        >
          {error}
        </Text>
      )}
    </View>
  );
}

/**
 * The scroll area's limit of 220 fits nine lines of 24 (216); longer text scrolls.
 */
const styles = StyleSheet.create({
  box: {
    gap: spacing.sm,
    minHeight: 120,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface1,
  },
  scroller: { flexGrow: 0, maxHeight: 220 },
  text: { fontFamily: fonts.regular, fontSize: 16, lineHeight: 24, color: colors.text },
  muted: { color: colors.textMuted },
  reason: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 21, color: colors.textMuted },
  failure: { color: colors.danger },
});
