/*
 * Draws one staff member as a pressable card in a list, with picture, activity dot, name and a
 * second line. What a press does is left to the parent.
 */
import { StyleSheet, Text, View } from 'react-native';

import { joined } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';
import { ActiveDot } from '@/corvane/people/active-dot';

import {
  fullName,
  isActive,
  memberEmail,
  memberPicture,
  memberTitle,
  roleName,
  workstationName,
  type TeamMember,
} from './member';

type Props = { member: TeamMember; onPress: () => void };

export function UserRow({ member, onPress }: Props) {
  // Stands in twice: for the avatar if the member has no full name, and for the second line if
  // they have neither role nor workstation.
  const email = memberEmail(member);
  const place = joined([roleName(member), workstationName(member)], ' · ');
  return (
    <ListCard onPress={onPress}>
      <View>
        <Avatar name={fullName(member) || email} imageUrl={memberPicture(member)} size={40} />
        <ActiveDot active={isActive(member)} ring={colors.surface2} style={styles.dot} />
      </View>
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {memberTitle(member)}
        </Text>
        <Text style={text.muted} numberOfLines={1}>
          {place || email || '—'}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color={colors.textMuted} />
    </ListCard>
  );
}

/**
 * `minWidth: 0` lets the text column become narrower than its content, so a long name is cut off
 * at one line and doesn't push the chevron out of the card.
 */
const styles = StyleSheet.create({
  dot: { position: 'absolute', right: -1, bottom: -1 },
  texts: { flex: 1, minWidth: 0 },
});
