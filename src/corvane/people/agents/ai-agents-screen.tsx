/*
 * Lists the firm's AI agents and opens one when its row is pressed. The answer goes through
 * agentsIn, which settles where the agents lie in it, and the query is then turned into the row
 * source that the list draws, with its loading and empty texts. The detail route is built from the
 * agent's id.
 */
import { StyleSheet, Text, View } from 'react-native';

import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { joined } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, radius } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';
import { ActiveDot } from '@/corvane/people/active-dot';

import { agentActive, agentsIn, type AiAgent } from './ai-agent';

export function AiAgentsScreen() {
  const router = useRouter();
  const query = useQuery('admin/ai-agents', undefined, agentsIn, () => 'Could not load AI agents.');
  return (
    <Screen>
      <ScreenHeader title="AI Agents" fallbackHref="/settings" />
      <RowList
        list={rowsOfQuery(query)}
        loading="Loading agents…"
        empty="No AI agents"
        emptyIcon="sparkles-outline"
        renderRow={(agent) => (
          <AgentRow agent={agent} onPress={() => router.push(`/ai-agents/${agent.id}`)} />
        )}
      />
    </Screen>
  );
}

/**
 * Neither line of text is left blank: an agent with id 7 and no name reads "Agent #7", and one
 * with neither provider nor model gets a dash.
 */
function AgentRow({ agent, onPress }: { agent: AiAgent; onPress: () => void }) {
  const { id, name, is_default, provider, model } = agent;
  // Drives both the dot's colour and its label. The label is needed here because no text in the
  // row gives the status, unlike on the detail screen.
  const active = agentActive(agent);
  return (
    <ListCard onPress={onPress}>
      <View style={styles.tile}>
        <Icon name="sparkles" size={20} color={colors.text} />
      </View>
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {name || `Agent #${id}`}
          {!!is_default && '  ★'}
        </Text>
        <Text style={text.muted} numberOfLines={1}>
          {joined([provider, model], ' · ') || '—'}
        </Text>
      </View>
      <ActiveDot active={active} label={active ? 'Active' : 'Inactive'} />
    </ListCard>
  );
}

/**
 * The zero minWidth lets the text column shrink below its content's width, so long names are cut
 * off instead of pushing the dot out.
 */
const styles = StyleSheet.create({
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.surface4,
  },
  texts: { flex: 1, minWidth: 0 },
});
