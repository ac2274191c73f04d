import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { Button } from './button';
import { uiStyles } from './styles';

/*
 * What a list shows if it has no rows. `Loading` takes precedence over `ErrorView`, and that over
 * `Empty`. Rows that are already loaded stay visible during a refetch.
 */

export function Loading({ label }: { label?: string }) {
  return (
    <View style={uiStyles.centred}>
      <ActivityIndicator size="large" color={colors.brand} />
      {label && <Text style={uiStyles.centredText}>{label}</Text>}
    </View>
  );
}

export function Empty({
  label = 'No results',
  icon = 'file-tray-outline',
}: {
  label?: string;
  icon?: IconName;
}) {
  return (
    <View style={uiStyles.centred} testID="empty">
      <Icon name={icon} size={40} color={colors.textMuted} />
      <Text style={uiStyles.centredText}>{label}</Text>
    </View>
  );
}

type ErrorProps = {
  message: string;
  /**
   * Called by the Retry button. If it returns a promise, the button shows a spinner until that
   * settles.
   */
  onRetry?: () => unknown;
};

export function ErrorView({ message, onRetry }: ErrorProps) {
  const { busy, run } = useOneAtATime();
  return (
    <View style={uiStyles.centred}>
      <Icon name="alert-circle-outline" size={40} color={colors.danger} />
      <Text style={uiStyles.centredText} role="alert" accessibilityLiveRegion="assertive">
        {message}
      </Text>
      {onRetry && (
        <Button
          title="Retry"
          kind="secondary"
          busy={busy}
          style={styles.retry}
          onPress={() => run(async () => onRetry())}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  retry: { paddingHorizontal: spacing.xl, borderColor: colors.brand },
});
