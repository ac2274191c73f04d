/*
 * Draws notes or comments one below the other, each with its author, date and text, or a single
 * muted line if there are none.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatDate } from '@/corvane/kit/format/written-dates';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import type { Written } from './supply';

type Props = { texts: Written[]; empty: string };

/** Lists a record's notes or comments, in the order of the server's response. */
export function WrittenList({ texts, empty }: Props) {
  if (texts.length === 0) return <Text style={text.muted}>{empty}</Text>;
  // An entry without an id takes its index as the key. The index also spares the first entry the
  // dividing line, so three entries get two lines. A missing or empty author name shows as
  // "Unknown".
  return texts.map(({ id, author, created_at, description }, i) => (
    <View key={id ?? i} style={[styles.entry, i > 0 && styles.next]}>
      <View style={styles.head}>
        <Text style={[text.smallName, styles.author]} numberOfLines={1}>
          {author?.name || 'Unknown'}
        </Text>
        <Text style={text.small}>{formatDate(created_at)}</Text>
      </View>
      {!!description && <Text style={text.detail}>{description}</Text>}
    </View>
  ));
}

const styles = StyleSheet.create({
  entry: { gap: 2, paddingVertical: spacing.sm },
  next: { borderTopWidth: 1, borderTopColor: colors.borderSubtle },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  author: { flex: 1 },
});
