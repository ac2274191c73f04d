import { StyleSheet, Text, View } from 'react-native';

import { formatDateTime } from '@/corvane/kit/format/chat-times';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import type { ActivityEntry } from './activity-entries';

type Props = { item: ActivityEntry; last: boolean };

/** One thing that happened. A line leads on to what was before it. */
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
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        {description !== '' && (
          <Text style={styles.description} numberOfLines={3}>
            {description}
          </Text>
        )}
        {details !== '' && <Text style={styles.details}>{details}</Text>}
        <Text style={styles.details}>{formatDateTime(created_at)}</Text>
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
  title: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.text },
  description: {
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 20,
    color: colors.textSecondary,
  },
  details: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 18, color: colors.textTertiary },
});
