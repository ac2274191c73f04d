/*
 * Draws one person as a checkbox row in the form for a new room. The row keeps no state: the
 * parent says whether the person is chosen and changes that on a press. The room's colour fills
 * the box of a chosen person, and also the disc with initials when there is no picture.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { titleInitials } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { Icon } from '@/corvane/kit/icons/icon';
import type { ChatUser } from '@/corvane/kit/messaging/records';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  user: ChatUser;
  name: string;
  /** The room's colour, which marks a chosen member. */
  color: string;
  chosen: boolean;
  onPress: () => void;
};

export function RoomMemberRow({ user, name, color, chosen, onPress }: Props) {
  // Blocks presses while the form is saving, so the choice on screen can't drift from the members
  // being sent.
  const saving = use(SavingContext);
  const picture = personAvatarUrl(user);
  // This is false for a person not chosen, which a style list ignores. It comes last in those
  // lists so that it overrides the default border and background colours.
  const mark = chosen && { borderColor: color, backgroundColor: color };
  return (
    <Pressable
      role="checkbox"
      aria-checked={chosen}
      aria-label={name}
      disabled={saving}
      style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      {picture ? (
        <Avatar name={titleInitials(name)} imageUrl={picture} size={38} />
      ) : (
        <View style={[styles.disc, mark]}>
          <Text style={text.smallName}>{titleInitials(name)}</Text>
        </View>
      )}
      <Text style={[text.name, styles.name]} numberOfLines={1}>
        {name}
      </Text>
      <View style={[styles.box, mark]}>{chosen && <Icon name="checkmark" size={16} />}</View>
    </Pressable>
  );
}

/**
 * The disc is as large as the avatar, 38, so names line up with or without a picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 54 },
  disc: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: colors.surface4,
  },
  name: { flex: 1 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.borderStrong,
  },
});
