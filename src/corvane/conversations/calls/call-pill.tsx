import type { PropsWithChildren } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

type Props = PropsWithChildren<{
  /** The pill's icon. A spinner replaces it while `busy`. */
  icon?: IconName;
  label: string;
  busy?: boolean;
  /** The tap handler. Omit it for a pill that only shows a status. */
  onPress?: () => void;
}>;

/** A button or status below a call, such as its recording. `children` go between icon and label. */
export function CallPill({ icon, label, busy = false, onPress, children }: Props) {
  return (
    <Pressable
      role={onPress && 'button'}
      aria-busy={busy}
      disabled={busy || !onPress}
      hitSlop={6}
      style={({ pressed }) => [styles.pill, (pressed || busy) && styles.dimmed]}
      onPress={onPress}
    >
      {busy ? (
        <ActivityIndicator size="small" color={colors.text} style={styles.spinner} />
      ) : (
        icon && <Icon name={icon} size={15} color={colors.text} />
      )}
      {children}
      <Text style={styles.label} numberOfLines={1}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.sm,
    minHeight: 32,
    maxWidth: '100%',
    paddingHorizontal: spacing.md,
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  dimmed: { opacity: 0.6 },
  spinner: { width: 15, height: 15, transform: [{ scale: 0.75 }] },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    color: colors.text,
  },
});
