/*
 * Turns a lead's loosely typed AI fields into headed sections of text or bullets, and leaves out
 * those with nothing in them. The notes start from the lead itself. A refresh runs as a job of
 * that lead, and its answer goes through the same reader, `intelIn`, before it replaces them. The
 * job hook supplies the busy state and the error, so the card keeps neither.
 */
import { StyleSheet, Text, View } from 'react-native';

import { useAhead } from '@/corvane/kit/data/use-ahead';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';

import { Banner } from '../banner';
import { asIntelList, asIntelText, intelIn } from '../intel';
import { prospectingApi } from '../prospecting-api';
import { useLeadJob } from '../use-lead-job';
import type { LeadTabProps } from './tab-props';

/** AI-generated sales notes on a lead, with a button to refresh them. */
export function SalesIntelCard({ lead }: LeadTabProps) {
  const [intel, setIntel] = useAhead(intelIn(lead));
  const { busy, error, run } = useLeadJob(lead, 'research', 'Gemini research failed');
  // If the request fails, the await throws before `setIntel` is reached, so the notes on screen
  // stay and the job reports the error.
  const refresh = async () => setIntel(intelIn(await prospectingApi.research(lead)));

  // The order here is the order on screen. Headings must differ, since they also serve as React
  // keys.
  const sections: [heading: string, content: string | string[] | null][] = [
    ['Pain relevance', asIntelText(intel.pain_relevance)],
    ['Talking points', asIntelList(intel.talking_points)],
    ['Objections', asIntelList(intel.objections)],
    ['Known events', asIntelList(intel.known_events)],
    [
      'Awards & media mentions',
      [...asIntelList(intel.awards), ...asIntelList(intel.media_mentions)],
    ],
    ['Sales strategy', asIntelText(intel.sales_strategy)],
  ];
  // Drops null, an empty text and an empty list alike. With one talking point and nothing else,
  // just that section is left.
  const known = sections.filter(([, content]) => content?.length);
  return (
    <Card
      title="Sales intel"
      action={
        <Button
          title="Refresh with AI"
          icon="sparkles"
          kind="secondary"
          compact
          busy={busy}
          onPress={() => run(refresh)}
        />
      }
    >
      {error !== null && <Banner kind="error" message={error} />}
      {!known.length && !busy && (
        <Text style={[text.muted, styles.none]}>
          No sales intel yet. Tap Refresh with AI to have Gemini generate talking points,
          objections, and pain relevance.
        </Text>
      )}
      {known.map(([heading, content]) => (
        <View key={heading} style={styles.section}>
          <Text style={text.caption} role="heading">
            {heading}
          </Text>
          {Array.isArray(content) ? (
            <BulletList items={content} />
          ) : (
            <Text style={text.body}>{content}</Text>
          )}
        </View>
      ))}
    </Card>
  );
}

/**
 * Returns a bare array, so the items are direct children of the section and its gap separates
 * them. The index is the key because two items may have the same text.
 */
const BulletList = ({ items }: { items: string[] }) =>
  items.map((item, i) => (
    <View key={i} style={styles.item}>
      <View style={styles.dot} />
      <Text style={[text.body, styles.grows]}>{item}</Text>
    </View>
  ));

/**
 * The dot's radius of 3 is over half its width of 5, which makes it round.
 */
const styles = StyleSheet.create({
  none: { marginVertical: spacing.sm },
  section: { gap: spacing.xs, marginVertical: spacing.sm },
  item: { flexDirection: 'row', gap: spacing.sm },
  dot: {
    width: 5,
    height: 5,
    marginTop: 8,
    borderRadius: 3,
    backgroundColor: colors.textSecondary,
  },
  grows: { flex: 1 },
});
