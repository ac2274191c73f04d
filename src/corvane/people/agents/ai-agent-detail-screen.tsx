/*
 * Shows one AI agent, read-only, with the id taken from the route. The agent is requested first,
 * and its health once the agent has arrived. Both results meet in one query object for the record
 * view, which hands the loaded record on to be laid out as a status line, a card of facts and the
 * system prompt. Parts without a value are left out.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';
import { ActiveDot } from '@/corvane/people/active-dot';

import {
  agentActive,
  agentIn,
  agentPath,
  capabilitiesOf,
  healthIn,
  type AiAgent,
} from './ai-agent';

const TITLE = 'AI Agent';
const MISSING = 'Agent not found.';

export function AiAgentDetailScreen() {
  const id = useRouteId();
  // A missing or zero id ends here, so the queries below are never made with one.
  if (!id) return <NotFound title={TITLE} message={MISSING} fallbackHref="/ai-agents" />;
  // The key remounts the detail when the id changes, so no state of one agent carries over to the
  // next.
  return <AgentDetail key={id} id={id} />;
}

function AgentDetail({ id }: { id: number }) {
  const agent = useQuery(agentPath(id), undefined, agentIn, () => 'Could not load agent.');
  // If the health request fails, the agent is shown without its health.
  const health = useQuery(agent.data && `${agentPath(id)}/health`, undefined, healthIn);
  // Counts as waiting while either request does, so the health doesn't appear later and shift a
  // page already shown.
  const query = { ...agent, waiting: agent.waiting || health.waiting };
  return (
    <Screen>
      <ScreenHeader title={agent.data?.name || TITLE} fallbackHref="/ai-agents" />
      <RecordView query={query} loading="Loading agent…" missing={MISSING}>
        {(record) => <AgentFacts agent={record} health={health.data} />}
      </RecordView>
    </Screen>
  );
}

function AgentFacts({ agent, health }: { agent: AiAgent; health: string | null }) {
  const { is_default, provider, model, daily_turn_limit, system_prompt } = agent;
  const active = agentActive(agent);
  // Empty values drop out, and with them their labels. A limit of 0 stays, because toString makes
  // it "0", a non-empty string; a null limit gives undefined and goes.
  const facts = [
    ['Provider', provider],
    ['Model', model],
    ['Capabilities', capabilitiesOf(agent)],
    ['Daily turn limit', daily_turn_limit?.toString()],
  ].filter(([, value]) => value);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.status}>
        <ActiveDot active={active} />
        <Text style={[text.detail, styles.state]}>
          {active ? 'Active' : 'Inactive'}
          {!!health && `  ·  Health: ${health}`}
          {!!is_default && '  ★ Default'}
        </Text>
      </View>
      {facts.length > 0 && (
        <Card>
          {facts.map(([label, value]) => (
            <View key={label} style={styles.fact}>
              <Text style={text.small}>{label}</Text>
              <Text style={text.body}>{value}</Text>
            </View>
          ))}
        </Card>
      )}
      {!!system_prompt && (
        <Card title="System prompt">
          <Text style={text.body} selectable>
            {system_prompt}
          </Text>
        </Card>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm, paddingBottom: tabBarSpace },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  state: { flexShrink: 1 },
  fact: { gap: 2, paddingVertical: 6 },
});
