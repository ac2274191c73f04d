/*
 * Renders a string as a muted section heading. The capitals come from the style alone, so callers
 * pass the text in its normal casing.
 */
import { StyleSheet, Text } from 'react-native';

import { colors, fonts } from '@/corvane/kit/theme/tokens';

/** The heading of a section, in capitals. */
export const SectionTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    fontFamily: fonts.semibold,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
});
