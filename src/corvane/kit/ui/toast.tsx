/*
 * Keeps the current message in state and clears it with a timer. The caller has to render the
 * returned `toast` as well as call `showToast`, since the hook draws nothing by itself. A new
 * message replaces the one on show.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { text } from './styles';

/** How long a toast stays, in ms. */
const TOAST_TIME = 2200;

/**
 * Shows a short message that disappears by itself. Render `toast` inside a view: it floats just
 * above the view's top edge.
 */
export function useToast() {
  // The words are wrapped in an object so that showing the same words again still changes the
  // state, which restarts the timer.
  const [said, setSaid] = useState<{ words: string } | null>(null);
  useEffect(() => {
    if (!said) return;
    const timer = setTimeout(() => setSaid(null), TOAST_TIME);
    // Without this, a toast shown 1500 ms after another would vanish after 700 ms, when the first
    // timer fires.
    return () => clearTimeout(timer);
  }, [said]);
  return {
    toast: said && <Toast words={said.words} />,
    showToast: (words: string) => setSaid({ words }),
  };
}

const Toast = ({ words }: { words: string }) => (
  <View style={styles.place} role="status" accessibilityLiveRegion="polite">
    <View style={styles.pill}>
      <Icon name="checkmark-circle" size={18} color={colors.success} />
      <Text style={[text.smallName, styles.words]}>{words}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: '100%',
    left: spacing.lg,
    right: spacing.lg,
    alignItems: 'center',
    marginBottom: spacing.md,
    pointerEvents: 'none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface4,
  },
  words: { flexShrink: 1 },
});
