/*
 * Shows one notification as a card with an icon, a title, up to two lines of text and a time, plus
 * a delete button. Whether it is unread is worked out once and then sets the colors, the weight of
 * the title and the dot. The row changes nothing itself: presses go to the callbacks of its
 * parent.
 */
import { StyleSheet, Text, View } from 'react-native';

import { textOf } from '@/core/api/answers';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';

import { isUnread, type BusinessNotification } from './notification';
import { notificationIcon } from './notification-icon';

type Props = { item: BusinessNotification; onPress: () => void; onDelete: () => void };

export function NotificationRow({ item, onPress, onDelete }: Props) {
  const unread = isUnread(item);
  // The body is used only if the message is null or undefined. An empty message therefore shows no
  // text, even if there is a body.
  const body = textOf(item.message ?? item.body);
  // The ready-made `time_ago` is preferred. `formatDate` is called only with a date that isn't
  // empty.
  const time = textOf(item.time_ago ?? (item.created_at ? formatDate(item.created_at) : ''));
  // The title falls back to the type, and an empty result to "Notification". `!!` keeps an empty
  // text or time from being rendered directly into the View.
  return (
    <View>
      <ListCard onPress={onPress} style={[styles.card, unread && styles.unreadCard]}>
        <View style={[styles.circle, unread && styles.unreadCircle]}>
          <Icon
            name={notificationIcon(item)}
            size={18}
            color={unread ? colors.onBrand : colors.textMuted}
          />
        </View>
        <View style={styles.texts}>
          <View style={styles.heading}>
            <Text style={[styles.title, unread && styles.unreadTitle]} numberOfLines={1}>
              {textOf(item.title ?? item.type) || 'Notification'}
            </Text>
            {unread && <View style={styles.dot} role="img" aria-label="Unread" />}
          </View>
          {!!body && (
            <Text style={text.detail} numberOfLines={2}>
              {body}
            </Text>
          )}
          {!!time && <Text style={[text.small, styles.time]}>{time}</Text>}
        </View>
      </ListCard>
      <View style={styles.delete}>
        <IconButton
          icon="trash-outline"
          label="Delete"
          color={colors.textMuted}
          onPress={onDelete}
        />
      </View>
    </View>
  );
}

/**
 * In the style arrays the unread variants come after the base styles, so their colors win. The
 * card's right padding of 52 keeps the texts clear of the delete button, which is positioned over
 * that edge.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'flex-start', paddingRight: 52, backgroundColor: colors.surface1 },
  unreadCard: { borderColor: colors.borderStrong, backgroundColor: colors.surface3 },
  circle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.surface3,
  },
  unreadCircle: { backgroundColor: colors.brand },
  texts: { flex: 1, minWidth: 0, minHeight: 40 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 14,
    lineHeight: 21,
    color: colors.textSecondary,
  },
  unreadTitle: { fontFamily: fonts.semibold, color: colors.text },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.brand },
  time: { marginTop: spacing.xs, color: colors.textTertiary },
  // The delete button is placed beside the card, because buttons can't be nested.
  delete: { position: 'absolute', right: spacing.lg + 4, bottom: spacing.sm + 4 },
});
