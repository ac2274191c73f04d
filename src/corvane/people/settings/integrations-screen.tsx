/*
 * Lists the external services that the server reports, each with its status, a coloured dot and an
 * optional message. One query supplies them all, and pulling the list down runs it again.
 * Connections can't be changed here; the Gmail row is a link to the mailbox, and the other rows
 * only inform.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { RefreshControl } from '@/core/device/refresh-control';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { titled } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Empty } from '@/corvane/kit/ui/state-views';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { fetchIntegrations, type IntegrationStatus } from './api';
import { rowStyles } from './row-styles';

/**
 * Display names by the server's key. A key that isn't listed is shown as it stands, so a service
 * added on the server gets a row without a change here.
 */
const INTEGRATION_LABELS = new Map([
  ['quickbooks', 'QuickBooks'],
  ['gmail', 'Gmail'],
  ['twilio', 'Twilio'],
  ['mailgun', 'Mailgun'],
  ['anthropic', 'Anthropic (Claude)'],
  ['google_ai', 'Google AI'],
]);

/** The colour of each connection status. A status that isn't listed is shown as an error. */
const STATUS_COLORS = new Map<string, string>([
  ['connected', colors.text],
  ['not_connected', colors.textMuted],
  ['disabled', colors.textMuted],
]);

export function IntegrationsScreen() {
  const end = usePageEnd();
  const query = useFetched(['integrations'], fetchIntegrations, 'Could not load integrations.');
  // The render function gets the loaded list, so a length of 0 means that the response held no
  // services, not that they are still loading.
  return (
    <Screen>
      <ScreenHeader title="Integrations" fallbackHref="/settings" />
      <RecordView query={query} loading="Checking integrations…">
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

/**
 * `divided` is false for the first row, so the divider style applies only from the second row on:
 * three rows get it twice.
 */
type RowProps = { integration: IntegrationStatus; divided: boolean };

/**
 * Uses the same `Pressable` for each service. Rows other than Gmail's are disabled, so `onPress`
 * needs no check of the key, and those rows don't take on the pressed look.
 */
function IntegrationRow({ integration: { key, status, message }, divided }: RowProps) {
  const router = useRouter();
  // The status must match a listed one exactly. A service without a status arrives from
  // `fetchIntegrations` as "unknown", which isn't listed, so it gets the danger colour. The same
  // colour is used for the dot and the status text.
  const color = STATUS_COLORS.get(status) ?? colors.danger;
  // Only the Gmail row is a link: it opens the firm's mailbox.
  const isMailbox = key === 'gmail';
  // `message` is either null or a text that isn't empty, because `fetchIntegrations` turns an
  // empty one into null. The `&&` below therefore gives either a line of text or nothing.
  return (
    <Pressable
      role={isMailbox ? 'link' : undefined}
      disabled={!isMailbox}
      style={({ pressed }) => [
        rowStyles.row,
        divided && rowStyles.divided,
        pressed && uiStyles.pressed,
      ]}
      onPress={() => router.push({ pathname: '/email', params: { provider: 'gmail' } })}
    >
      <View style={rowStyles.texts}>
        <Text style={text.name}>{INTEGRATION_LABELS.get(key) ?? key}</Text>
        {message && <Text style={text.muted}>{message}</Text>}
      </View>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[text.smallName, { color }]}>{titled(status)}</Text>
      {isMailbox && <Icon name="chevron-forward" size={18} color={colors.textMuted} />}
    </Pressable>
  );
}

/**
 * The dot's radius of 5 is more than half its width, 9 / 2 = 4.5, so it is a full circle.
 */
const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm },
  dot: { width: 9, height: 9, borderRadius: 5 },
  note: { marginHorizontal: spacing.xl, textAlign: 'center' },
});
