import { Pressable, StyleSheet, Text, View } from 'react-native';

import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { ProspectingDetail } from '@/corvane/records/companies/prospecting-detail';

import { hasAiProfile, textsOf } from './found-online';

/** The server reads the web before it answers. */
const generateAiProfile = (companyId: number) =>
  api.post(path`admin/companies/${companyId}/ai-profile/generate`, {}, { timeout: 90_000 });

type Props = {
  pd: ProspectingDetail;
  website?: string | null;
  companyId: number;
};

/** What a salesperson should know before calling, as an AI has gathered it. */
export function AiProfileTab({ pd, website, companyId }: Props) {
  const { busy, run } = useOneAtATime();
  const isKnown = hasAiProfile(pd);
  const generate = async () => {
    try {
      await generateAiProfile(companyId);
    } catch {
      return showAlert('Generation failed', 'Could not generate the AI profile. Please try again.');
    }
  };
  const idleTitle = isKnown ? 'Regenerate AI profile' : 'Generate AI profile';
  return (
    <View style={styles.tab}>
      <View style={styles.top}>
        <Button
          title={busy ? 'Researching…' : idleTitle}
          icon="sparkles"
          busy={busy}
          onPress={() => void run(generate)}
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

const Section = ({ title, body }: { title: string; body?: string | null }) =>
  body ? (
    <Card title={title}>
      <Text style={text.body}>{body}</Text>
    </Card>
  ) : null;

function KeyFacts({ pd }: Pick<Props, 'pd'>) {
  const { founded_year, main_person, main_person_role, locations_count, awards } = pd;
  const person = main_person && [main_person, main_person_role].filter(Boolean).join(' · ');
  const facts: [IconName, string, string | number | null | undefined][] = [
    ['calendar-outline', 'Founded', founded_year],
    ['person-outline', 'Main contact', person],
    ['business-outline', 'Locations', locations_count],
    ['trophy-outline', 'Awards', awards],
  ];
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
