/*
 * Draws one pressable row of a sheet: an optional icon, a label cut to one line, and the caller's
 * children after it. One colour, chosen by the tone, serves both icon and label, and a disabled
 * row is dimmed and ignores presses.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  icon?: IconName;
  label: string;
  onPress: () => void;
  tone?: 'danger' | 'muted';
  disabled?: boolean;
  /** Stands at the end. */
  children?: ReactNode;
};

/** One of the things that a sheet offers. */
export function SheetRow({ icon, label, onPress, tone, disabled = false, children }: Props) {
  // `INK` is declared further down, which works because it is read only on render, after the
  // module has loaded.
  const ink = tone ? INK[tone] : colors.text;
  return (
    <Pressable
      role="button"
      disabled={disabled}
      style={({ pressed }) => [styles.row, pressed && uiStyles.pressed, disabled && styles.off]}
      onPress={onPress}
    >
      {icon && <Icon name={icon} size={20} color={ink} />}
      <Text style={[styles.label, { color: ink }]} numberOfLines={1}>
        {label}
      </Text>
      {children}
    </Pressable>
  );
}

const INK = { danger: colors.danger, muted: colors.textMuted };

/**
 * The label's `flex: 1` takes up the free width and so pushes the children to the end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.sm,
  },
  off: { opacity: 0.4 },
  label: { flex: 1, fontFamily: fonts.medium, fontSize: 15 },
});
