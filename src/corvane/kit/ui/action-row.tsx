/*
 * Draws one pressable row: an optional icon, a label with an optional hint below it, and any extra
 * content at the end. The tone picks a single ink for icon and label, while the hint keeps its
 * muted style.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { text, uiStyles } from './styles';

type Props = {
  icon?: IconName;
  label: string;
  /** An explanation of the action, shown below the label. */
  hint?: string;
  onPress: () => void;
  tone?: 'danger' | 'muted';
  /**
   * Ignores presses on the row and fades it to 40% opacity.
   */
  disabled?: boolean;
  /** Extra content at the end of the row. */
  children?: ReactNode;
};

/** One action in an `ActionSheet`. */
export function ActionRow(props: Props) {
  const { icon, label, hint, onPress, tone, disabled = false, children } = props;
  // Without a tone, the ink is the normal text colour.
  const ink = tone ? INK[tone] : colors.text;
  return (
    <Pressable
      role="button"
      disabled={disabled}
      style={({ pressed }) => [styles.row, pressed && uiStyles.pressed, disabled && styles.off]}
      onPress={onPress}
    >
      {icon && <Icon name={icon} size={20} color={ink} />}
      <View style={styles.texts}>
        <Text style={[styles.label, { color: ink }]} numberOfLines={1}>
          {label}
        </Text>
        {!!hint && <Text style={text.muted}>{hint}</Text>}
      </View>
      {children}
    </Pressable>
  );
}

/**
 * Needs an entry for each `tone`, as `ActionRow` indexes it directly. It can stand below the
 * component because it is read only when a row renders.
 */
const INK = { danger: colors.danger, muted: colors.textMuted };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
  },
  off: { opacity: 0.4 },
  texts: { flex: 1, minWidth: 0 },
  label: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22 },
});
