import { StyleSheet } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

/** The box shared by text fields and picker fields. */
export const boxStyles = StyleSheet.create({
  box: {
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface1,
  },
  text: { fontFamily: fonts.regular, fontSize: 15, color: colors.text },
  saving: { opacity: 0.5 },
});
