/*
 * Lays out an icon, a label and a value in a row, with a chevron at the end if the row can be
 * pressed. One `Pressable` serves both cases: without `onPress` it is disabled and has no button
 * role.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { text, uiStyles } from './styles';

type Props = PropsWithChildren<{
  icon: IconName;
  label: string;
  value?: string | null;
  onPress?: () => void;
}>;

/**
 * A labelled fact in a profile, such as an address, which can be pressable. Renders nothing without
 * a value or content.
 */
export function InfoRow({ icon, label, value, onPress, children }: Props) {
  // An empty string counts as missing, just like null. If both are given, `value` is shown and the
  // children are left out.
  if (!value && !children) return null;
  return (
    <Pressable
      role={onPress && 'button'}
      disabled={!onPress}
      style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      <Icon name={icon} size={20} color={colors.textSecondary} />
      <View style={styles.texts}>
        <Text style={text.small}>{label}</Text>
        {value ? (
          <Text style={text.name} numberOfLines={2}>
            {value}
          </Text>
        ) : (
          children
        )}
      </View>
      {onPress && <Icon name="chevron-forward" size={18} color={colors.textMuted} />}
    </Pressable>
  );
}

/**
 * `minWidth: 0` lets a long value shrink and wrap instead of pushing out the chevron.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingVertical: 6,
  },
  texts: { flex: 1, minWidth: 0 },
});
