/*
 * Shows a figure above its label in a bordered tile, with an optional icon box on top and a
 * chevron in the corner if the tile can be pressed. The content is built once and then put into
 * either a plain view or a `Pressable`, so both kinds of tile look the same at rest.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { hexToRgba } from '@/corvane/kit/theme/status-colors';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { text } from './styles';

type Props = {
  label: string;
  value: string | number;
  icon?: IconName;
  danger?: boolean;
  iconColor?: string;
  onPress?: () => void;
};

/** A tile with a key figure. Two tiles fit side by side in a row that wraps. */
export function KpiCard({ label, value, icon, danger, iconColor, onPress }: Props) {
  // `danger` wins over `iconColor`. The box then keeps its neutral background and border, and only
  // the icon and the figure turn to the danger colour.
  const tint = danger ? undefined : iconColor;
  const content = (
    <>
      {icon && (
        <View
          style={[
            styles.iconBox,
            tint && { backgroundColor: hexToRgba(tint, 0.14), borderColor: hexToRgba(tint, 0.32) },
          ]}
        >
          <Icon
            name={icon}
            size={17}
            color={danger ? colors.danger : (iconColor ?? colors.textSecondary)}
          />
        </View>
      )}
      <FittedText style={[styles.value, danger && styles.danger]}>{value}</FittedText>
      <Text style={text.small} numberOfLines={2}>
        {label}
      </Text>
      {onPress && (
        <View style={styles.chevron}>
          <Icon name="chevron-forward" size={14} color={colors.textMuted} />
        </View>
      )}
    </>
  );

  // A tile without an action has no button role and doesn't react to touches.
  if (!onPress) return <View style={styles.tile}>{content}</View>;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      onPress={onPress}
    >
      {content}
    </Pressable>
  );
}

/**
 * Two tiles take 94% of the row, which leaves 6% for the gap between them, and a third wraps.
 * `flexGrow` then fills what is left, so a single tile in the last row becomes as wide as the row.
 * In a row of 360, each tile starts from about 169.
 */
const styles = StyleSheet.create({
  tile: {
    flexBasis: '47%',
    flexGrow: 1,
    padding: 14,
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
    boxShadow: '0 3px 8px rgba(0,0,0,0.4)',
  },
  pressed: { opacity: 0.65, borderColor: colors.borderStrong },
  iconBox: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.sm,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  value: {
    fontFamily: fonts.semibold,
    fontSize: 23,
    lineHeight: 32,
    letterSpacing: -0.3,
    color: colors.text,
  },
  danger: { color: colors.danger },
  // The chevron is in the corner, so that the label can use the full width.
  chevron: { position: 'absolute', top: 14, right: 14 },
});
