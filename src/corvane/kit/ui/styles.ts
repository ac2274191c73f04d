import { StyleSheet } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

/** The shared text styles. Screens add only layout to them: `flex`, `textAlign`. */
export const text = StyleSheet.create({
  title: { fontFamily: fonts.semibold, fontSize: 22, lineHeight: 33, color: colors.text },
  /** For the heading of a sheet or a section. */
  heading: { fontFamily: fonts.semibold, fontSize: 17, lineHeight: 25, color: colors.text },
  /** For the name of a record, such as the title of a list row. */
  name: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22, color: colors.text },
  /** A smaller version of `name`, for tight spaces. */
  smallName: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: colors.text },
  body: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 21, color: colors.text },
  detail: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
  muted: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 19, color: colors.textMuted },
  /** For secondary details such as times, file sizes and hints. */
  small: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 18, color: colors.textMuted },
  /** For a small heading in capitals above a group of values. */
  caption: {
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
});

/**
 * Styles that several components of the kit share. `listCard` includes the side margins of a page.
 */
export const uiStyles = StyleSheet.create({
  listCard: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  /** A selectable row on a bottom sheet, with a lighter background than the sheet. */
  optionRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  optionIcon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.surface4,
  },
  pressed: { opacity: 0.6 },
  /** For the wrapper of a badge or pill, which keeps it as wide as its text even in a column. */
  asWideAsText: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  centred: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.xl,
  },
  centredText: {
    fontFamily: fonts.regular,
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
    color: colors.textMuted,
  },
});
