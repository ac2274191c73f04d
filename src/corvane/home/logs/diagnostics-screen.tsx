/*
 * Loads the server's counters and shows them as cards under the period they cover. `RecordView`
 * gets the query and passes the loaded summary to its child function, which builds one card for
 * each item in `COUNTERS`. Pulling down fetches the summary again. To show another numeric field
 * of the summary, add it to `COUNTERS`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { RefreshControl } from '@/core/device/refresh-control';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import type { IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { KpiCard } from '@/corvane/kit/ui/kpi-card';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { fetchDiagnostics, type DiagnosticsSummary } from './api';

/** Shows the server's counters, such as its requests and errors. */
export function DiagnosticsScreen() {
  // Used as the bottom padding of the content. It comes after `styles.content` in the style array,
  // so it overrides that side of the general padding.
  const end = usePageEnd();
  const query = useFetched(['diagnostics'], fetchDiagnostics, 'Could not load diagnostics.');
  return (
    <Screen>
      <ScreenHeader title="Diagnostics" fallbackHref="/settings" />
      <RecordView query={query} loading="Running checks…">
        {(summary) => (
          <ScrollView
            contentContainerStyle={[styles.content, { paddingBottom: end }]}
            refreshControl={
              <RefreshControl
                {...refreshLook}
                refreshing={query.refreshing}
                onRefresh={query.refetch}
              />
            }
          >
            <Text style={styles.window}>{`Last ${summary.window}`}</Text>
            <View style={styles.cards}>
              {COUNTERS.map(({ key, label, icon, alarms = false }) => {
                // A counter that the server leaves out or sends as null is shown as 0, and so
                // never raises an alarm. With a value of 3, "Failed requests" is highlighted, but
                // "Requests" is not, because it has no `alarms`.
                const value = summary[key] ?? 0;
                return (
                  <KpiCard
                    key={key}
                    label={label}
                    value={value}
                    icon={icon}
                    iconColor={colors.textMuted}
                    danger={alarms && value > 0}
                  />
                );
              })}
            </View>
          </ScrollView>
        )}
      </RecordView>
    </Screen>
  );
}

/**
 * Leaves out `window`, the only field of the summary that is text. Every remaining key leads to a
 * number, which the comparison with zero needs.
 */
type Counter = Exclude<keyof DiagnosticsSummary, 'window'>;

/** The counters to display. Those with `alarms` are highlighted as soon as they aren't zero. */
const COUNTERS: { key: Counter; label: string; icon: IconName; alarms?: boolean }[] = [
  { key: 'exceptions', label: 'Exceptions', icon: 'alert-circle-outline', alarms: true },
  { key: 'failed_requests', label: 'Failed requests', icon: 'close-circle-outline', alarms: true },
  { key: 'requests', label: 'Requests', icon: 'swap-horizontal-outline' },
  { key: 'mails', label: 'Emails', icon: 'mail-outline' },
  { key: 'jobs', label: 'Jobs', icon: 'cog-outline' },
];

const styles = StyleSheet.create({
  content: { padding: spacing.lg },
  window: {
    marginBottom: spacing.md,
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
});
