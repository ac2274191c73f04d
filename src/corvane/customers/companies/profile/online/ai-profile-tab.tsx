/*
 * Shows what is known online about a company as a column of cards and lets the user have that
 * profile generated anew. The data comes in through `pd` and is not kept in state here, so a new
 * profile appears once the parent passes it down. Each card leaves itself out when it has no
 * content, which is why the tab needs no empty state of its own. The customers' summary stands in
 * for the overview and is shown only when there is no editorial summary.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { isUnchanged } from '@/core/api/same-record';
import { listOf } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { joined } from '@/corvane/kit/format/words';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import type { ProspectingDetail } from '@/corvane/records/companies/prospecting-detail';

import { hasAiProfile, textsOf } from './found-online';

/**
 * Has the server generate a company's profile with AI, which is slow. After a lost response, a
 * changed profile counts as success.
 */
const generateAiProfile = (companyId: number, known: ProspectingDetail) =>
  carryOut(
    path`admin/company-locations?company_id=${companyId}`,
    () => api.post(path`admin/companies/${companyId}/ai-profile/generate`, {}, { timeout: 90_000 }),
    (now) => {
      // The check reads the company through its locations, so it takes the first one. With an
      // empty list this is undefined and the generation doesn't count as done.
      const detail = listOf<CompanyLocation>(now)[0]?.company?.prospecting_detail;
      // The existence of a profile proves nothing, since an older one may have been there before.
      // It has to differ from the one known when the button was pressed.
      return !!detail && !isUnchanged(detail, known);
    },
  );

/**
 * `pd` is both what the tab shows and the state against which a finished generation is recognised.
 */
type Props = {
  pd: ProspectingDetail;
  website?: string | null;
  companyId: number;
  companyName?: string | null;
};

/** An AI-generated profile of a company, to prepare sales calls. */
export function AiProfileTab({ pd, website, companyId, companyName }: Props) {
  // The id in the key keeps the jobs of different companies apart, even if their names are equal.
  const { busy, run } = useJobs(`profile of company ${companyId}`, companyName || 'Company');
  // Affects just the button's title and the hint. The cards below check their own values.
  const isKnown = hasAiProfile(pd);
  // Passes the `pd` of the current render, so the comparison after a lost response uses the
  // profile that was on screen at the press.
  const generate = () =>
    run('generate', () => generateAiProfile(companyId, pd), 'Generation failed', {
      whyNot: 'Could not generate the AI profile. Please try again.',
    });
  // Used while no job runs. During a job the button says "Researching…" instead.
  const idleTitle = isKnown ? 'Regenerate AI profile' : 'Generate AI profile';
  return (
    <View style={styles.tab}>
      <View style={styles.top}>
        <Button
          title={busy ? 'Researching…' : idleTitle}
          icon="sparkles"
          busy={busy}
          onPress={generate}
        />
        {busy && !isKnown && (
          <Text style={[text.muted, styles.hint]}>Gemini is searching the web for key facts…</Text>
        )}
      </View>
      <KeyFacts pd={pd} />
      <Section title="Overview" body={pd.editorial_summary} />
      {!pd.editorial_summary && <Section title="What customers say" body={pd.review_summary} />}
      <Section title="In the news" body={pd.news_summary} />
      <TalkingPoints points={textsOf(pd.talking_points)} />
      <Section title="Why Corvane" body={pd.pain_relevance} />
      <Section title="Sales strategy" body={pd.sales_strategy} />
      {!!website && (
        <Pressable
          role="link"
          style={({ pressed }) => [styles.link, pressed && uiStyles.pressed]}
          onPress={() => void openWeb(website)}
        >
          <Icon name="globe-outline" size={16} color={colors.textSecondary} />
          <Text style={[text.body, styles.grows]} numberOfLines={1}>
            {website.replace(/^https?:\/\//i, '')}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Null, undefined and an empty string all give no card, so a title never stands above nothing.
 */
const Section = ({ title, body }: { title: string; body?: string | null }) =>
  body ? (
    <Card title={title}>
      <Text style={text.body}>{body}</Text>
    </Card>
  ) : null;

/**
 * Lists the short facts as rows of icon, label and value, and leaves out the whole card when none
 * is known.
 */
function KeyFacts({ pd }: Pick<Props, 'pd'>) {
  const { founded_year, main_person, main_person_role, locations_count, awards } = pd;
  // Without a name this stays empty, so a role alone, such as "Owner", doesn't produce a contact
  // row.
  const person = main_person && joined([main_person, main_person_role], ' · ');
  // The order here is the order on screen. Labels also serve as React keys, so they must differ
  // from each other.
  const facts: [IconName, string, string | number | null | undefined][] = [
    ['calendar-outline', 'Founded', founded_year],
    ['person-outline', 'Main contact', person],
    ['business-outline', 'Locations', locations_count],
    ['trophy-outline', 'Awards', awards],
  ];
  // Tests for null and the empty string rather than for truthiness: a `locations_count` of 0 stays
  // and is shown as 0, while an `awards` of '' is dropped.
  const known = facts.filter(([, , value]) => value != null && value !== '');
  if (!known.length) return null;
  return (
    <Card title="Key facts">
      {known.map(([icon, label, value]) => (
        <View key={label} style={styles.fact}>
          <Icon name={icon} size={16} color={colors.textMuted} />
          <Text style={[text.muted, styles.label]}>{label}</Text>
          <Text style={[text.smallName, styles.grows]} numberOfLines={2}>
            {value}
          </Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * Gives false for an empty list, which React renders as nothing. The index is the key because
 * points are plain strings and two of them may be equal.
 */
const TalkingPoints = ({ points }: { points: string[] }) =>
  points.length > 0 && (
    <Card title="Talking points">
      {points.map((point, i) => (
        <View key={i} style={styles.point}>
          <View style={styles.dot} />
          <Text style={[text.body, styles.grows]}>{point}</Text>
        </View>
      ))}
    </Card>
  );

/**
 * The fixed `label` width makes the values of the key facts start at the same column, and `grows`
 * gives them the rest of the row.
 */
const styles = StyleSheet.create({
  tab: { paddingTop: spacing.sm },
  top: { gap: spacing.sm, marginHorizontal: spacing.lg, marginBottom: spacing.md },
  hint: { textAlign: 'center' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 32 },
  label: { width: 92 },
  grows: { flex: 1 },
  point: { flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.xs },
  dot: {
    width: 5,
    height: 5,
    marginTop: 8,
    borderRadius: 3,
    backgroundColor: colors.textSecondary,
  },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 44,
    marginHorizontal: spacing.lg,
  },
});
