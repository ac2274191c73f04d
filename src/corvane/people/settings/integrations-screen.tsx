import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { RefreshControl } from '@/core/device/refresh-control';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { titled } from '@/corvane/kit/format/words';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Empty } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { fetchIntegrations, type IntegrationStatus } from './api';
import { rowStyles } from './row-styles';

const INTEGRATION_LABELS = new Map([
  ['quickbooks', 'QuickBooks'],
  ['gmail', 'Gmail'],
  ['twilio', 'Twilio'],
  ['mailgun', 'Mailgun'],
  ['anthropic', 'Anthropic (Claude)'],
  ['google_ai', 'Google AI'],
]);

/** Any other status needs somebody to look at it. */
const STATUS_COLORS = new Map<string, string>([
  ['connected', colors.text],
  ['not_connected', colors.textMuted],
  ['disabled', colors.textMuted],
]);

export function IntegrationsScreen() {
  const end = usePageEnd();
  const query = useFetched(['integrations'], fetchIntegrations, 'Could not load integrations.');
  // How things stood before says nothing any more when they can't be checked.
  const current = query.error ? { ...query, dataKey: null, waiting: query.refreshing } : query;
  return (
    <Screen>
      <ScreenHeader title="Integrations" fallbackHref="/settings" />
      <RecordView query={current} loading="Checking integrations…">
        {(integrations) =>
          integrations.length === 0 ? (
            <Empty label="No integrations reported" icon="git-network-outline" />
          ) : (
            <ScrollView
              contentContainerStyle={[styles.page, { paddingBottom: end }]}
              refreshControl={
                <RefreshControl
                  {...refreshLook}
                  refreshing={query.refreshing}
                  onRefresh={query.refetch}
                />
              }
            >
              <Card style={rowStyles.panel}>
                {integrations.map((integration, i) => (
                  <IntegrationRow key={integration.key} integration={integration} divided={i > 0} />
                ))}
              </Card>
              <Text style={[text.muted, styles.note]}>
                Connect or disconnect integrations from the web admin.
              </Text>
            </ScrollView>
          )
        }
      </RecordView>
    </Screen>
  );
}

type RowProps = { integration: IntegrationStatus; divided: boolean };

function IntegrationRow({ integration: { key, status, message }, divided }: RowProps) {
  const color = STATUS_COLORS.get(status) ?? colors.danger;
  return (
    <View style={[rowStyles.row, divided && rowStyles.divided]}>
      <View style={rowStyles.texts}>
        <Text style={text.name}>{INTEGRATION_LABELS.get(key) ?? key}</Text>
        {message && <Text style={text.muted}>{message}</Text>}
      </View>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[text.smallName, { color }]}>{titled(status)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm },
  dot: { width: 9, height: 9, borderRadius: 5 },
  note: { marginHorizontal: spacing.xl, textAlign: 'center' },
});
