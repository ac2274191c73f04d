/*
 * Draws the small round avatar beside a message or call. The face is chosen in order: the sender's
 * picture if it loads, a person icon for a generic sender or a name that is just a number, and
 * otherwise the initials. A badge for the channel sits on the lower right corner when the channel
 * is a known one.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { titleInitials } from '@/corvane/format/names';
import { Icon, type IconName } from '@/corvane/icons/icon';
import { colors, fonts } from '@/corvane/theme/tokens';

import { isNumberOnly } from '../phone-numbers';
import type { Sender } from './people';

/**
 * Keys are lower case, to match the lowered channel. The type promises an icon for any string, yet
 * an unlisted key gives undefined, which is why the badge is checked before it is drawn.
 */
const BADGES: Record<string, IconName> = {
  whatsapp: 'logo-whatsapp',
  voicemail: 'mic',
  call: 'call',
  email: 'mail',
  sms: 'chatbubble-ellipses',
};

type Props = { sender: Sender; channel: string | null | undefined };

/** Who wrote or called, with the channel's sign. */
export function BubbleAvatar({ sender: { name, picture, generic }, channel }: Props) {
  // Keeps the failed URL, so a different picture is tried afresh.
  const [failed, setFailed] = useState<string>();
  // "WhatsApp" becomes 'whatsapp' and gets both its icon and the green ground; a missing channel
  // becomes '' and gets no badge.
  const key = channel?.toLowerCase() ?? '';
  const badge = BADGES[key];
  return (
    <View style={styles.disc}>
      {picture && picture !== failed ? (
        <Image
          source={picture}
          style={styles.disc}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={120}
          onError={() => setFailed(picture)}
        />
      ) : generic || isNumberOnly(name) ? (
        <Icon name="person" size={14} color={colors.textSecondary} />
      ) : (
        <Text style={styles.initials}>{titleInitials(name)}</Text>
      )}
      {badge && (
        <View style={[styles.badge, key === 'whatsapp' && styles.whatsapp]}>
          <Icon name={badge} size={8} color={colors.text} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.surface4,
  },
  initials: { fontFamily: fonts.medium, fontSize: 11, color: colors.text },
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
