import { StyleSheet, Text } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

/** A heading between the rows of a picker, which names the group below it. */
export const PickLabel = ({ children }: { children: string }) => (
  <Text style={styles.label}>{children}</Text>
);

const styles = StyleSheet.create({
  label: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
});
