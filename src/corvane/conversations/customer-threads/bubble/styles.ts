import { StyleSheet } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

/** The colour of outbound bubbles. */
export const OWN_COLOR = '#0A64D6';

/** The styles shared by all kinds of entries in a customer's thread. */
export const bubbleStyles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    gap: spacing.xs,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 18,
  },
  own: { backgroundColor: OWN_COLOR, borderBottomRightRadius: 4 },
  theirs: { backgroundColor: colors.surface4, borderBottomLeftRadius: 4 },
  text: { fontFamily: fonts.regular, fontSize: 15, lineHeight: 21, color: colors.text },
  sender: {
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 16,
    color: 'rgba(255,255,255,0.75)',
  },
  small: {
    fontFamily: fonts.regular,
    fontSize: 11,
    lineHeight: 16,
    color: 'rgba(255,255,255,0.7)',
  },
  meta: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.xs,
  },
});
