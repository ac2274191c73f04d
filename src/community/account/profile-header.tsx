/*
 * Draws the top of the profile: the cover with the menu on it, the avatar that overlaps the
 * cover's lower edge, and the name with its badge and trade. It keeps no state. A press on the
 * avatar is passed to the caller, whose `busy` disables that button and turns its camera icon into
 * a spinner.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { VerifiedBadge } from '@/community/profile/verified-badge';
import type { PerfilPropio } from '@/core/profile/types';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { UserAvatar } from '@/core/ui/user-avatar';

type Props = {
  profile: PerfilPropio;
  /**
   * Serves as the heading and is also given to the avatar.
   */
  name: string;
  /**
   * The own profile sets this during a location lookup and a form save too, not just during an
   * upload.
   */
  busy: boolean;
  onPicture: () => void;
  /** The options menu, shown in a corner of the cover picture. */
  menu: ReactNode;
};

/** Cover, picture, name and trade of the member. */
export function ProfileHeader({ profile, name, busy, onPicture, menu }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { cover, avatar, verificado, specialty } = profile;
  // The image fills the cover box absolutely and comes before the menu, so the menu lies on top
  // and the box has the same height without a picture. A null or empty specialty is shown as
  // "Tapicero".
  return (
    <>
      <View style={st.cover}>
        {!!cover && <Image source={cover} contentFit="cover" style={StyleSheet.absoluteFill} />}
        {menu}
      </View>
      <View style={st.identity}>
        <Pressable
          role="button"
          aria-label="Cambiar foto de perfil"
          aria-busy={busy}
          disabled={busy}
          onPress={onPicture}
          style={({ pressed }) => [st.picture, pressed && st.pressed]}
        >
          <UserAvatar uri={avatar} name={name} size={88} />
          <View style={st.camera}>
            {busy ? (
              <ActivityIndicator size={14} color={C.accent} />
            ) : (
              <Ionicons name="camera" size={16} color={C.text} />
            )}
          </View>
        </Pressable>
        <View style={st.texts}>
          <View style={st.nameLine}>
            <Text style={st.nameTitle} role="heading">
              {name}
            </Text>
            <VerifiedBadge verified={verificado} />
          </View>
          <Text style={st.trade}>{specialty || 'Tapicero'}</Text>
        </View>
      </View>
    </>
  );
}

/**
 * Some of these sizes depend on each other. The avatar of 88 with a padding of 4 on both sides is
 * 96 wide, so a radius of 48 makes it a circle with a ring in the background color. The margin of
 * -44 lifts it over the cover by half the avatar's size. A cover on a screen 390 wide is 130 high.
 */
const styles = (C: Tema) =>
  ({
    // The aspect ratio to which cover pictures are cropped before the upload.
    cover: { aspectRatio: 3, backgroundColor: C.card },
    identity: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
    picture: {
      alignSelf: 'flex-start',
      marginTop: -44,
      padding: 4,
      borderRadius: 48,
      backgroundColor: C.bg,
    },
    pressed: { opacity: 0.8 },
    camera: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      width: 30,
      height: 30,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 15,
      borderWidth: 2,
      borderColor: C.bg,
      backgroundColor: C.card,
    },
    texts: { flex: 1, gap: 2, paddingTop: 8 },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    nameTitle: { flexShrink: 1, fontSize: 22, lineHeight: 28, color: C.text },
    trade: { fontSize: 15, lineHeight: 21, color: C.muted },
  }) as const;
