/*
 * Draws a small rounded label with an optional icon in front. `active` swaps the box to the brand
 * colours and the text to the colour that goes with them. The outer view takes its width rule from
 * the shared styles, and the inner one draws the border and background.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

type Props = {
  label: string;
  active?: boolean;
  icon?: IconName;
  /** The colour of the text and the icon. */
  color?: string;
};

/**
 * An explicit `color` comes last in the label's styles, so it also beats the text colour of an
 * active pill.
 */
export function Pill({ label, active = false, icon, color }: Props) {
  return (
    <View style={uiStyles.asWideAsText}>
      <View style={[styles.pill, active && styles.active]}>
        {icon && <Icon name={icon} size={13} color={color} />}
        <Text
          style={[styles.label, active && styles.activeLabel, !!color && { color }]}
          numberOfLines={1}
        >
          {label}
        </Text>
      </View>
    </View>
  );
}

/**
 * Both the box and its label may shrink, so a long label is cut to one line.
 */
const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    color: colors.textSecondary,
  },
  activeLabel: { color: colors.onBrand },
});
