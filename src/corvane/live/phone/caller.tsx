/*
 * Draws the upper part of the call screens: a person icon in a circle, the name, an optional
 * second line and the status. It holds no state and gets finished texts from the incoming and the
 * in-call screen. Each text is limited to one line, so a long name is cut off and doesn't push the
 * rest down.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

type Props = {
  name: string;
  subtitle?: string;
  /**
   * A text for display, such as 'Ringing…' or '0:03', not a `CallStatus`.
   */
  status: string;
  /** Hides the picture, to make room for the keypad. */
  compact?: boolean;
};

/** Shows the other party's name and number, and the call's status. */
export function Caller({ name, subtitle, status, compact }: Props) {
  // `!!subtitle` turns an empty string into false, because a bare string may not stand directly in
  // a `View`.
  return (
    <View style={styles.caller}>
      {!compact && (
        <View style={styles.avatar}>
          <Icon name="person" size={52} color={colors.textSecondary} strokeWidth={1.5} />
        </View>
      )}
      <Text style={styles.name} numberOfLines={1}>
        {name}
      </Text>
      {!!subtitle && (
        <Text style={styles.subtitle} numberOfLines={1}>
          {subtitle}
        </Text>
      )}
      <Text style={styles.status} numberOfLines={1} role="status">
        {status}
      </Text>
    </View>
  );
}

/**
 * The status uses digits of equal width, so that the centered call length doesn't jitter as it
 * counts.
 */
const styles = StyleSheet.create({
  caller: { alignItems: 'center', alignSelf: 'stretch' },
  avatar: {
    width: 112,
    height: 112,
    marginBottom: spacing.xl,
    borderRadius: 56,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: {
    fontFamily: fonts.semibold,
    fontSize: 28,
    lineHeight: 42,
    color: colors.text,
    textAlign: 'center',
  },
  subtitle: {
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 24,
    color: colors.textSecondary,
  },
  status: {
    marginTop: spacing.sm,
    fontFamily: fonts.medium,
    fontSize: 16,
    lineHeight: 24,
    color: colors.textSecondary,
    fontVariant: ['tabular-nums'],
  },
});
