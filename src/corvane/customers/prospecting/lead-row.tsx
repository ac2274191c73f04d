import { StyleSheet, Text, View } from 'react-native';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { joined } from '@/corvane/kit/format/words';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';

import { whyFailed } from './lead-rules';
import type { ProspectLead } from './prospect';
import { prospectingApi } from './prospecting-api';
import { ScoreBadge } from './score-badge';

type Props = {
  lead: ProspectLead;
  /** Its place in the list, from 1. */
  rank: number;
  onFailed: (message: string) => void;
  onOpen: () => void;
};

export function LeadRow({ lead, rank, onFailed, onOpen }: Props) {
  const { company_name, contact_name, contacts_count, city, state, rating, score } = lead;
  const name = company_name || contact_name || 'Unknown';
  const owner = lead.project_manager_name?.trim();
  const action = (title: string, failure: string, send: typeof prospectingApi.score) => ({
    title,
    label: `${title} ${name}`,
    send: () => send(lead).catch((reason) => onFailed(whyFailed(failure, reason))),
  });
  return (
    <ListCard onPress={onOpen} label={name}>
      <Text style={[styles.rank, rank <= 3 && styles.topRank]}>{rank}</Text>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={[text.name, styles.name]} numberOfLines={1}>
            {name}
          </Text>
          {!!contacts_count && <Tag icon="people-outline" label={String(contacts_count)} />}
        </View>
        <Text style={text.muted} numberOfLines={1}>
          {joined(
            [joined([city, state]), rating != null && `★ ${Number(rating).toFixed(1)}`],
            '  ',
          )}
        </Text>
        {!!owner && <Tag icon="person-outline" label={owner} />}
      </View>
      <View style={styles.actions}>
        {score == null ? (
          <RowButton {...action('Score', 'Scoring failed', prospectingApi.score)} />
        ) : (
          <ScoreBadge score={score} />
        )}
        {!owner && (
          <RowButton main {...action('Claim', 'Could not claim lead', prospectingApi.claim)} />
        )}
      </View>
    </ListCard>
  );
}

const Tag = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.tag}>
    <Icon name={icon} size={12} color={colors.textSecondary} />
    <Text style={[text.small, styles.tagText]} numberOfLines={1}>
      {label}
    </Text>
  </View>
);

type RowButtonProps = {
  title: string;
  label: string;
  send: () => Promise<unknown>;
  main?: boolean;
};

function RowButton({ title, label, send, main }: RowButtonProps) {
  const { busy, run } = useOneAtATime();
  return (
    <Button
      title={title}
      label={label}
      kind={main ? 'primary' : 'secondary'}
      compact
      busy={busy}
      onPress={() => void run(send)}
    />
  );
}

const styles = StyleSheet.create({
  rank: {
    minWidth: 20,
    textAlign: 'center',
    fontFamily: fonts.regular,
    fontSize: 13,
    color: colors.textMuted,
  },
  topRank: { fontFamily: fonts.semibold, color: colors.text },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  tagText: { flexShrink: 1, color: colors.textSecondary },
  actions: { alignItems: 'stretch', gap: spacing.sm },
});
