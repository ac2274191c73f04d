/*
 * Draws one row of the chat list and makes it pressable. ChatRow builds the content once and wraps
 * it either in ArchiveSwipe or in a plain Pressable, depending on whether the conversation can be
 * archived. Content does the drawing from the conversation alone and knows nothing about presses
 * or swipes.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import {
  conversationPreview,
  type Conversation,
} from '@/corvane/conversations/team-chats/conversation-list';
import { chatListTime } from '@/corvane/kit/format/chat-times';
import { titleInitials } from '@/corvane/kit/format/names';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { PresenceDot } from '@/corvane/live/presence/presence-dot';

import { ArchiveSwipe } from './archive-swipe';

type Props = {
  conversation: Conversation;
  onPress: () => void;
  /** Archives the conversation. Omit to disable the swipe. */
  onArchive?: () => void;
  /**
   * Passed on to ArchiveSwipe only, so it has no effect when `onArchive` is omitted.
   */
  archivedView: boolean;
};

/** A conversation in the chat list: name, time, last message and unread count. */
export function ChatRow({ conversation, onPress, onArchive, archivedView }: Props) {
  const content = <Content conversation={conversation} />;
  // ArchiveSwipe is given `onPress` as well, because the content itself doesn't react to presses.
  return onArchive ? (
    <ArchiveSwipe archivedView={archivedView} onPress={onPress} onArchive={onArchive}>
      {content}
    </ArchiveSwipe>
  ) : (
    <Pressable role="button" style={({ pressed }) => pressed && uiStyles.pressed} onPress={onPress}>
      {content}
    </Pressable>
  );
}

/**
 * The presence dot needs a person's id, so it is limited to direct chats with the team: for a
 * customer's row the id is a phone number. The badge shows counts up to 99 as they are, and 100
 * becomes "99+".
 */
function Content({ conversation }: { conversation: Conversation }) {
  const { id, kind, category, name, image, unreadCount, activityAt } = conversation;
  // Decides the colours of the time and the preview as well as the badge, so that the three agree.
  const unread = unreadCount > 0;
  return (
    <View style={styles.row}>
      <View>
        <Avatar
          name={titleInitials(name)}
          icon={kind === 'group' ? 'people' : undefined}
          imageUrl={image}
          size={50}
        />
        {kind === 'direct' && category === 'team' && (
          <PresenceDot personId={id} size={13} style={styles.dot} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={[text.name, styles.name]} numberOfLines={1}>
            {name}
          </Text>
          <Text style={[styles.time, unread && styles.unread]}>{chatListTime(activityAt)}</Text>
        </View>
        <View style={styles.line}>
          <Text
            style={[text.muted, styles.preview, unread && styles.unreadPreview]}
            numberOfLines={2}
          >
            {conversationPreview(conversation)}
          </Text>
          {unread && (
            <View style={styles.badge}>
              <Text style={styles.count}>{unreadCount > 99 ? '99+' : unreadCount}</Text>
            </View>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The badge's minimum width equals the line height of its count, 22, and its radius is half of
 * that, so one digit sits in a circle and "99+" stretches it into a pill. The dot is placed
 * against the view around the avatar, not against the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.md,
    minHeight: 74,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    backgroundColor: colors.bg,
  },
  dot: { position: 'absolute', right: 0, bottom: 0 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  name: { flex: 1 },
  time: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 22, color: colors.textMuted },
  unread: { color: colors.text },
  preview: { flex: 1 },
  unreadPreview: { color: colors.textSecondary },
  badge: {
    minWidth: 22,
    alignItems: 'center',
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: colors.brand,
  },
  count: { fontFamily: fonts.semibold, fontSize: 12, lineHeight: 22, color: colors.onBrand },
});
