import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/theme/tokens';

import { uiStyles } from './styles';

/*
 * What a list shows in place of its rows, asked in this order: loading without rows, failed without
 * rows, no rows. Rows that are there stay while they reload.
 */

export function Loading({ label }: { label?: string }) {
  return (
    <View style={uiStyles.centred}>
      <ActivityIndicator size="large" color={colors.brand} />
      {label && <Text style={uiStyles.centredText}>{label}</Text>}
    </View>
  );
}

/**
 * Both props have defaults, so a list without a wording of its own can use it bare.
 */
export function Empty({
  label = 'No results',
  icon = 'file-tray-outline',
}: {
  label?: string;
  icon?: IconName;
}) {
  return (
    <View style={uiStyles.centred}>
      <Icon name={icon} size={40} color={colors.textMuted} />
      <Text style={uiStyles.centredText}>{label}</Text>
    </View>
  );
}

/**
 * The alert role lets assistive technology announce the message. Without `onRetry` there is no
 * button, so pass it only where loading again is possible.
 */
export function ErrorView({ message, onRetry }: { message: string; onRetry?: () => void }) {
  return (
    <View style={uiStyles.centred}>
      <Icon name="alert-circle-outline" size={40} color={colors.danger} />
      <Text style={uiStyles.centredText} role="alert">
        {message}
      </Text>
      {onRetry && (
        <Pressable
          role="button"
          style={({ pressed }) => [styles.retry, pressed && uiStyles.pressed]}
          onPress={onRetry}
        >
          <Text style={styles.retryText}>Retry</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  retry: {
    minHeight: 44,
    justifyContent: 'center',
    marginTop: spacing.xs,
    paddingHorizontal: spacing.xl,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.brand,
  },
  retryText: { fontFamily: fonts.medium, fontSize: 14, color: colors.brand },
});
