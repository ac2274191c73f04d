/*
 * Passes a sender's picture, initials and, if needed, a person icon to Avatar, and lays a small
 * badge over its corner.
 */
import { StyleSheet, View } from 'react-native';

import { titleInitials } from '@/corvane/kit/format/names';
import { isNumberOnly } from '@/corvane/kit/format/phone-numbers';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';

import type { Sender } from './sender';

/**
 * Keys are lower case because the channel is lowered before the lookup. A channel without an entry
 * gets no badge.
 */
const BADGES: Record<string, IconName> = {
  whatsapp: 'logo-whatsapp',
  voicemail: 'mic',
  call: 'call',
  email: 'mail',
  sms: 'chatbubble-ellipses',
};

type Props = { sender: Sender; channel: string | null | undefined };

/** The avatar of an entry's sender, with a badge for the channel, such as SMS or e-mail. */
export function BubbleAvatar({ sender: { name, picture, generic }, channel }: Props) {
  // A missing channel becomes an empty key, which has no entry, so 'WhatsApp' gets its badge and
  // null gets none.
  const key = channel?.toLowerCase() ?? '';
  const badge = BADGES[key];
  return (
    <View>
      <Avatar
        filled
        size={28}
        name={titleInitials(name)}
        imageUrl={picture}
        icon={generic || isNumberOnly(name) ? 'person' : undefined}
      />
      {badge && (
        <View style={[styles.badge, key === 'whatsapp' && styles.whatsapp]}>
          <Icon name={badge} size={8} color={colors.text} />
        </View>
      )}
    </View>
  );
}

/**
 * The negative offsets let the badge hang over the avatar's corner, and a radius of 8 makes the
 * 15-point square round.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -3,
    width: 15,
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.bg,
    backgroundColor: colors.surface3,
  },
  whatsapp: { backgroundColor: '#25D366' },
});
