/*
 * Draws a prospect as a card with its rank, name, place and rating, and with buttons for what is
 * still to be done. A lead without a score offers scoring, otherwise its badge is shown, and a
 * lead without an owner can be claimed. Each action has its own `useLeadJob`, which supplies the
 * button's busy state and the error text under the details. The row keeps no state of its own: it
 * reads everything else from `lead`.
 */
import { StyleSheet, Text, View } from 'react-native';

import { joined } from '@/corvane/kit/format/words';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';

import type { ProspectLead } from './prospect';
import { prospectingApi } from './prospecting-api';
import { ScoreBadge } from './score-badge';
import { useLeadJob } from './use-lead-job';

type Props = {
  lead: ProspectLead;
  /** The lead's position in the list, starting at 1. */
  rank: number;
  onOpen: () => void;
};

export function LeadRow({ lead, rank, onOpen }: Props) {
  const { company_name, contact_name, contacts_count, city, state, rating, score } = lead;
  // `||` also skips empty names, so a lead with a blank company name is listed under its contact.
  const name = company_name || contact_name || 'Unknown';
  // A name of only spaces becomes empty here, so the lead counts as unowned and shows the "Claim"
  // button instead of the owner's tag.
  const owner = lead.project_manager_name?.trim();
  // Two separate jobs, so that scoring doesn't make the "Claim" button busy and both errors can
  // show at once.
  const scoring = useLeadJob(lead, 'score', 'Scoring failed');
  const claiming = useLeadJob(lead, 'claim', 'Could not claim lead');
  // The score is compared with null because 0 is a real score and gets a badge. The contact count
  // uses `!!` instead: 0 hides the tag, and a bare 0 would be rendered outside a `Text`, which
  // React Native rejects. A rating of 4 is shown as "★ 4.0", and a missing one is left out along
  // with its star. Ranks 1 to 3 are emphasized.
  return (
    <ListCard
      onPress={onOpen}
      label={name}
      buttons={
        <View style={styles.actions}>
          {score == null ? (
            <Button
              title="Score"
              label={`Score ${name}`}
              kind="secondary"
              compact
              busy={scoring.busy}
              onPress={() => scoring.run(() => prospectingApi.score(lead))}
            />
          ) : (
            <ScoreBadge score={score} />
          )}
          {!owner && (
            <Button
              title="Claim"
              label={`Claim ${name}`}
              compact
              busy={claiming.busy}
              onPress={() => claiming.run(() => prospectingApi.claim(lead))}
            />
          )}
        </View>
      }
    >
      <Text style={[text.muted, styles.rank, rank <= 3 && styles.topRank]}>{rank}</Text>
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
        {[scoring, claiming].map(
          ({ whatFailed }, i) =>
            whatFailed && (
              <Text key={i} style={[text.small, styles.failed]} role="alert">
                {whatFailed}
              </Text>
            ),
        )}
      </View>
    </ListCard>
  );
}

/**
 * A small icon with one line of text, used for the contact count and for the owner.
 */
const Tag = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.tag}>
    <Icon name={icon} size={12} color={colors.textSecondary} />
    <Text style={[text.small, styles.tagText]} numberOfLines={1}>
      {label}
    </Text>
  </View>
);

/**
 * `minWidth: 0` and `flexShrink` let a long name or owner shrink and be cut off instead of pushing
 * the contact count or the buttons out of the card.
 */
const styles = StyleSheet.create({
  rank: { minWidth: 20, textAlign: 'center' },
  topRank: { fontFamily: fonts.semibold, color: colors.text },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  tagText: { flexShrink: 1, color: colors.textSecondary },
  failed: { color: colors.danger },
  actions: { alignItems: 'stretch', gap: spacing.sm },
});
