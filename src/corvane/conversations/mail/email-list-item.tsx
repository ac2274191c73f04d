import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { sameProps } from '@/corvane/conversations/same-props';
import { titleInitials } from '@/corvane/kit/format/names';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { uiStyles } from '@/corvane/kit/ui/styles';

import { isEmailStarred, isEmailUnread, messageTime, type EmailMessage } from './email-message';
import { formatFromField, getCleanSubject, getEmailPreview, getTimeFromDate } from './email-text';

export type EmailAction = 'star' | 'archive' | 'trash' | 'markUnread';

type Props = {
  email: EmailMessage;
  selected: boolean;
  /** Some messages are selected: a tap selects another one. */
  selectionMode: boolean;
  onPress: (email: EmailMessage) => void;
  onToggleSelect: (email: EmailMessage) => void;
  onAction: (action: EmailAction, email: EmailMessage) => void;
};

/** One mail of a folder. Drawn again only when one of its properties changes. */
export const EmailListItem = memo(function EmailListItem(props: Props) {
  const { email, selected, selectionMode, onPress, onToggleSelect, onAction } = props;
  const unread = isEmailUnread(email);
  const starred = isEmailStarred(email);
  const sender = email.contact?.name || formatFromField(email.from);
  const hasFiles = email.has_attachments || !!email.attachments?.length;

  const actions: [action: EmailAction, icon: IconName, label: string][] = [
    ['star', starred ? 'star' : 'star-outline', starred ? 'Remove star' : 'Star'],
    ['archive', 'archive-outline', 'Archive'],
    ['trash', 'trash-outline', 'Move to trash'],
    ['markUnread', 'mail-unread-outline', 'Mark unread'],
  ];

  return (
    <Pressable
      role="button"
      aria-selected={selected}
      style={({ pressed }) => [
        styles.card,
        unread && styles.unread,
        selected && styles.selected,
        pressed && uiStyles.pressed,
      ]}
      onPress={() => (selectionMode ? onToggleSelect : onPress)(email)}
      onLongPress={() => onToggleSelect(email)}
    >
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
            name={titleInitials(sender, '?')}
            imageUrl={email.contact?.image_url || email.sender_avatar_url}
          />
        )}
      </Pressable>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={[styles.sender, unread && styles.strong]} numberOfLines={1}>
            {sender || 'Unknown'}
          </Text>
          {hasFiles && <Icon name="attach" size={14} color={colors.textMuted} />}
          <Text style={[styles.time, unread && styles.bright]}>
            {getTimeFromDate(messageTime(email))}
          </Text>
        </View>
        <Text style={[styles.subject, unread && styles.strong]} numberOfLines={1}>
          {getCleanSubject(email.subject)}
        </Text>
        <View style={styles.line}>
          <Text style={styles.preview} numberOfLines={1}>
            {getEmailPreview(email)}
          </Text>
          {actions.map(([action, icon, label]) => (
            <Pressable
              key={action}
              role="button"
              aria-label={label}
              hitSlop={{ top: 6, bottom: 8 }}
              style={styles.action}
              onPress={() => onAction(action, email)}
            >
              <Icon
                name={icon}
                size={16}
                color={icon === 'star' ? colors.warning : colors.textMuted}
              />
            </Pressable>
          ))}
        </View>
      </View>
    </Pressable>
  );
}, sameProps);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.sm,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface1,
  },
  unread: { borderColor: colors.borderStrong, backgroundColor: colors.surface3 },
  selected: { borderColor: colors.brand },
  cell: { width: 36, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center', gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center' },
  sender: { flex: 1, marginRight: 6, fontFamily: fonts.medium, fontSize: 14, color: colors.text },
  strong: { fontFamily: fonts.semibold, color: colors.text },
  time: { marginLeft: 6, fontFamily: fonts.regular, fontSize: 12, color: colors.textMuted },
  bright: { color: colors.text },
  subject: { fontFamily: fonts.regular, fontSize: 14, color: colors.textSecondary },
  preview: { flex: 1, fontFamily: fonts.regular, fontSize: 13, color: colors.textMuted },
  action: { width: 32, height: 34, alignItems: 'center', justifyContent: 'center' },
});
