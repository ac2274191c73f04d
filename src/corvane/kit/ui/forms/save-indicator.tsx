/*
 * Turns an autosave status into a small line of text with an icon or a spinner, which screen
 * readers announce politely when it changes.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts } from '@/corvane/kit/theme/tokens';

import type { SaveStatus } from './autosave';

/**
 * An entry without an `icon` gets the spinner. `as const` keeps the exact keys and icon names, on
 * which the `in` check and the type of `Icon`'s `name` rely.
 */
const LOOKS = {
  saving: { text: 'Saving…', color: colors.textSecondary },
  saved: { text: 'Saved', color: colors.textSecondary, icon: 'checkmark' },
  error: { text: 'Error', color: colors.danger, icon: 'alert-circle' },
} as const;

/** Shows the status of an autosave. */
export function SaveIndicator({ status }: { status: SaveStatus }) {
  // With no status there is nothing to tell, and no space is taken up.
  if (!status) return null;
  const look = LOOKS[status];
  return (
    <View style={styles.row} role="status" accessibilityLiveRegion="polite">
      {'icon' in look ? (
        <Icon name={look.icon} size={13} color={look.color} />
      ) : (
        <ActivityIndicator size={12} color={look.color} />
      )}
      <Text style={[styles.text, { color: look.color }]}>{look.text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18 },
});
