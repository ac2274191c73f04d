import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  title: string;
  month: string;
  onPrev: () => void;
  onNext: () => void;
  canGoNext: boolean;
};

/** A section whose figures are those of one month. */
export function SectionHeaderWithMonth({ title, month, onPrev, onNext, canGoNext }: Props) {
  return (
    <View style={styles.row}>
      <SectionTitle>{title}</SectionTitle>
      <View style={styles.months}>
        <Arrow icon="chevron-back" label="Previous month" onPress={onPrev} />
        <View style={styles.month}>
          <Icon name="calendar-outline" size={14} color={colors.textSecondary} />
          <Text style={styles.monthName} numberOfLines={1} accessibilityLiveRegion="polite">
            {month}
          </Text>
        </View>
        <Arrow icon="chevron-forward" label="Next month" disabled={!canGoNext} onPress={onNext} />
      </View>
    </View>
  );
}

type ArrowProps = { icon: IconName; label: string; disabled?: boolean; onPress: () => void };

const Arrow = ({ icon, label, disabled = false, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    hitSlop={4}
    style={({ pressed }) => [styles.arrow, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <Icon name={icon} size={20} color={disabled ? colors.textMuted : colors.text} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The last arrow itself, not the place to press it, ends where the cards do.
  months: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', marginRight: -10 },
  arrow: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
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
