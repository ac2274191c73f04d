/*
 * Draws a section title beside a month name with a button on either side. It holds no month of its
 * own: presses go to the caller, which passes back the new name and decides whether a later month
 * can be opened.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { SectionTitle } from '@/corvane/kit/ui/section-title';

type Props = {
  title: string;
  /**
   * Already formatted for display, such as "March 2026"; it isn't parsed here.
   */
  month: string;
  onPrev: () => void;
  onNext: () => void;
  /**
   * False disables the next button. The previous button has no such limit.
   */
  canGoNext: boolean;
};

/** The header of a section with monthly figures. It has buttons to change the month. */
export function SectionHeaderWithMonth({ title, month, onPrev, onNext, canGoNext }: Props) {
  // The month is a live region, so Android's screen reader announces the new name after a press,
  // although the focus stays on the button.
  return (
    <View style={styles.row}>
      <SectionTitle>{title}</SectionTitle>
      <View style={styles.months}>
        <IconButton icon="chevron-back" label="Previous month" onPress={onPrev} />
        <View style={styles.month}>
          <Icon name="calendar-outline" size={14} color={colors.textSecondary} />
          <Text style={styles.monthName} numberOfLines={1} accessibilityLiveRegion="polite">
            {month}
          </Text>
        </View>
        <IconButton
          atEdge
          icon="chevron-forward"
          label="Next month"
          disabled={!canGoNext}
          onPress={onNext}
        />
      </View>
    </View>
  );
}

/**
 * flexShrink is set on the group, the pill and the text alike. All three have to give way for a
 * long month name to be cut to one line on a narrow screen.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  months: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  month: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  monthName: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 12.5,
    lineHeight: 18,
    color: colors.text,
  },
});
