/*
 * Draws one mail as a card with three touch areas: the avatar or checkbox, the text block and a
 * row of action buttons. The card keeps no state; it derives its look from the mail and the
 * selection props, and reports each touch to the parent with the mail attached. Because the
 * callbacks take the mail as an argument, the parent can pass the same functions to each row,
 * which suits the memoised component.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { sameProps } from '@/corvane/conversations/same-props';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { isEmailStarred, isEmailUnread, messageTime, type EmailMessage } from './email-message';
import { formatFromField, getCleanSubject, getEmailPreview, getTimeFromDate } from './email-text';

/**
 * The names double as keys: the inbox looks up its failure text by them, and the buttons below use
 * them as React keys.
 */
export type EmailAction = 'star' | 'archive' | 'trash' | 'markUnread';

type Props = {
  email: EmailMessage;
  /**
   * Whether this mail is selected, whereas `selectionMode` is about the whole list.
   */
  selected: boolean;
  /** Whether any mails are selected. A tap then selects a mail instead of opening it. */
  selectionMode: boolean;
  /**
   * Called only for a tap on the text block outside selection mode.
   */
  onPress: (email: EmailMessage) => void;
  /**
   * Called by a tap on the avatar or checkbox, by a long press on the text block, and by a tap on
   * it in selection mode.
   */
  onToggleSelect: (email: EmailMessage) => void;
  onAction: (action: EmailAction, email: EmailMessage) => void;
};

/** A mail in a folder's list. Memoised, so it re-renders only if a prop changes. */
export const EmailListItem = memo(function EmailListItem(props: Props) {
  const { email, selected, selectionMode, onPress, onToggleSelect, onAction } = props;
  // `is_read: true` settles the matter: such a mail is shown as read even if it still has the
  // UNREAD label.
  const unread = isEmailUnread(email);
  const starred = isEmailStarred(email);
  const sender = email.contact?.name || formatFromField(email.from);
  // Either the flag or a non-empty list is enough. The `!!` matters for an empty list: a length of
  // 0 would otherwise be rendered as a bare number in a View, which React Native rejects.
  const hasFiles = email.has_attachments || !!email.attachments?.length;

  // The buttons appear in this order. The star's icon also carries its state: the filled "star" is
  // what gives the button its highlight colour below, while the outline gets the muted one.
  const actions: [action: EmailAction, icon: IconName, label: string][] = [
    ['star', starred ? 'star' : 'star-outline', starred ? 'Remove star' : 'Star'],
    ['archive', 'archive-outline', 'Archive'],
    ['trash', 'trash-outline', 'Move to trash'],
    ['markUnread', 'mail-unread-outline', 'Mark unread'],
  ];

  // A long press selects in either mode, which is how a selection can start from the text block;
  // the avatar does the same with a simple tap. The selected style comes after the unread one, so
  // an unread mail that is selected keeps its unread background but gets the brand border. The
  // checkbox role stays on the left cell even while it shows an avatar, so screen readers can
  // select without a long press.
  return (
    <ListCard style={[styles.card, unread && styles.unread, selected && styles.selected]}>
      <Pressable
        role="checkbox"
        aria-checked={selected}
        aria-label={`Select the mail of ${sender || 'Unknown'}`}
        hitSlop={8}
        style={styles.cell}
        onPress={() => onToggleSelect(email)}
      >
        {selectionMode ? (
          <Icon
            name={selected ? 'checkbox' : 'square-outline'}
            size={20}
            color={selected ? colors.brand : colors.textMuted}
          />
        ) : (
          <Avatar
            size={36}
            name={sender}
            imageUrl={email.contact?.image_url || email.sender_avatar_url}
          />
        )}
      </Pressable>
      <View style={styles.texts}>
        <Pressable
          role="button"
          aria-selected={selected}
          hitSlop={{ top: spacing.md, right: spacing.md }}
          style={({ pressed }) => pressed && uiStyles.pressed}
          onPress={() => (selectionMode ? onToggleSelect : onPress)(email)}
          onLongPress={() => onToggleSelect(email)}
        >
          <View style={styles.line}>
            <Text
              style={[text.smallName, styles.sender, unread && styles.strong]}
              numberOfLines={1}
            >
              {sender || 'Unknown'}
            </Text>
            {hasFiles && <Icon name="attach" size={14} color={colors.textMuted} />}
            <Text style={[text.small, unread && styles.bright]}>
              {getTimeFromDate(messageTime(email))}
            </Text>
          </View>
          <Text style={[text.body, styles.subject, unread && styles.strong]} numberOfLines={1}>
            {getCleanSubject(email.subject)}
          </Text>
          <Text style={text.muted} numberOfLines={1}>
            {getEmailPreview(email)}
          </Text>
        </Pressable>
        <View style={styles.actions}>
          {actions.map(([action, icon, label]) => (
            <IconButton
              key={action}
              icon={icon}
              label={label}
              color={icon === 'star' ? colors.warning : colors.textMuted}
              onPress={() => onAction(action, email)}
            />
          ))}
        </View>
      </View>
    </ListCard>
  );
}, sameProps);

/**
 * The cell is as wide as the 36-point avatar, so the texts don't shift when the 20-point checkbox
 * replaces it. Only the sender has `flex: 1` in its line, which pushes the paperclip and the time
 * to the right edge.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'flex-start', paddingBottom: 0, backgroundColor: colors.surface1 },
  unread: { borderColor: colors.borderStrong, backgroundColor: colors.surface3 },
  selected: { borderColor: colors.brand },
  cell: { width: 36, minHeight: 36, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  sender: { flex: 1 },
  strong: { fontFamily: fonts.semibold, color: colors.text },
  bright: { color: colors.text },
  subject: { color: colors.textSecondary },
  // The negative margin aligns the first icon, rather than its touch area, with the texts above.
  actions: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: -9 },
});
