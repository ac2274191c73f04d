import { StyleSheet, Text, View } from 'react-native';

import { formatDateTime } from '@/corvane/kit/format/chat-times';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import type { ActivityEntry } from './activity-entries';

type Props = { item: ActivityEntry; last: boolean };

/** An entry of the activity timeline, with a line that leads to the next entry. */
export function TimelineItem({ item, last }: Props) {
  const { icon, title, description, details, created_at } = item;
  return (
    <View style={styles.row}>
      <View style={styles.way}>
        <View style={styles.circle}>
          <Icon name={icon} size={14} color={colors.textSecondary} />
        </View>
        {!last && <View style={styles.line} />}
      </View>
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={2}>
          {title}
        </Text>
        {description !== '' && (
          <Text style={text.detail} numberOfLines={3}>
            {description}
          </Text>
        )}
        {details !== '' && <Text style={text.small}>{details}</Text>}
        <Text style={text.small}>{formatDateTime(created_at)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: spacing.lg },
  way: { alignItems: 'center' },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  line: { flex: 1, width: 1, backgroundColor: colors.border },
  texts: { flex: 1, minWidth: 0, paddingTop: 4, paddingBottom: spacing.lg },
});
