/*
 * Draws one group member as a card with picture, presence dot, name, email and admin mark. The row
 * decides nothing about rights: the parent passes `onManage` or leaves it out. The right end shows
 * a spinner during a change, and otherwise the menu icon if the member can be managed.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';
import { PresenceDot } from '@/corvane/live/presence/presence-dot';

import { memberName, memberPicture, type GroupMember } from './group';

type Props = {
  member: GroupMember;
  isMe: boolean;
  /** A change to this member is in flight. */
  busy: boolean;
  /**
   * Without it the card gets no press handler and shows no menu icon.
   */
  onManage?: () => void;
};

export function MemberRow({ member, isMe, busy, onManage }: Props) {
  const { person_id, email, is_admin, online } = member;
  // Serves both the avatar and the text, so the two agree when the name falls back to an email or
  // id.
  const name = memberName(member);
  return (
    <ListCard onPress={onManage}>
      <View>
        <Avatar name={name} imageUrl={memberPicture(member)} size={44} />
        <PresenceDot
          personId={person_id}
          online={online === true}
          ringColor={colors.surface2}
          style={styles.dot}
        />
      </View>
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text style={[text.name, styles.shrinks]} numberOfLines={1}>
            {name}
          </Text>
          {isMe && (
            <Text style={[text.name, styles.you]} numberOfLines={1}>
              (You)
            </Text>
          )}
        </View>
        {!!email && (
          <Text style={text.muted} numberOfLines={1}>
            {email}
          </Text>
        )}
      </View>
      {is_admin && <Pill label="Admin" />}
      {busy ? (
        <ActivityIndicator size={20} color={colors.textSecondary} />
      ) : (
        onManage && <Icon name="ellipsis-horizontal" size={20} color={colors.textSecondary} />
      )}
    </ListCard>
  );
}

/**
 * A long name shrinks and is cut to one line, while '(You)' keeps its full width beside it. The
 * zero `minWidth` lets the text column become narrower than its content, which leaves room for the
 * admin mark and the icon.
 */
const styles = StyleSheet.create({
  dot: { position: 'absolute', right: -1, bottom: -1 },
  texts: { flex: 1, minWidth: 0 },
  nameLine: { flexDirection: 'row', gap: spacing.xs },
  shrinks: { flexShrink: 1 },
  you: { flexShrink: 0 },
});
