/*
 * Draws a small text button at the right edge that changes style while pressed and does nothing
 * else itself: the caller's `onPress` has to take the message out of the list.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

/** The button below a failed message that removes it from its thread. */
export const RemoveUnsent = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label="Remove unsent message"
    style={({ pressed }) => [styles.button, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <Text style={text.muted}>Remove</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
