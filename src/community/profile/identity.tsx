/*
 * Draws the head of a profile from the profile alone, without state or requests of its own.
 * Missing parts are left out or replaced: without a cover its plain background remains, and
 * without a place or bio that line disappears. The place opens the map only if the profile has
 * coordinates.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, Text, View } from 'react-native';

import { lugar, type PerfilPublico } from '@/community/directory/api';
import { openOutside } from '@/community/open-outside';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { UserAvatar } from '@/core/ui/user-avatar';

import { mapLink } from './contact-links';
import { VerifiedBadge } from './verified-badge';

/** The top of a member's profile: cover, picture, name, trades, place and bio. */
export function Identity({ profile }: { profile: PerfilPublico }) {
  const { C, st } = useThemeStyles(styles);
  const { nombre, avatar, cover, verificado, especialidades, categoria, lat, lng, bio } = profile;
  const where = lugar(profile);
  // Compares with null, not for truthiness, because 0 is a valid latitude or longitude. Both are
  // needed: with a latitude alone, the place is shown in the muted colour and can't be tapped.
  const onMap = lat != null && lng != null;

  // With no trades `join` gives an empty string, so `||` moves on to the category and then to
  // 'Tapicero'. The `!!` tests turn an empty string into false, since React Native accepts bare
  // strings only inside a `Text`. The `onMap` test in `onPress` also tells the type checker that
  // both coordinates are numbers.
  return (
    <>
      <View style={st.cover}>
        {!!cover && <Image source={cover} contentFit="cover" style={st.coverPicture} />}
      </View>
      <View style={st.identity}>
        <View style={st.ring}>
          <UserAvatar uri={avatar} name={nombre} size={82} />
        </View>
        <View style={st.nameLine}>
          <Text style={st.nameTitle} role="heading">
            {nombre}
          </Text>
          <VerifiedBadge verified={verificado} />
        </View>
        <Text style={st.trades}>{especialidades.join(' · ') || categoria || 'Tapicero'}</Text>
        {!!where && (
          <Pressable
            role="button"
            aria-label="Ver ubicación"
            disabled={!onMap}
            onPress={() => onMap && void openOutside(mapLink(lat, lng, nombre))}
            style={({ pressed }) => [st.place, pressed && st.pressed]}
          >
            <Ionicons name="location-outline" size={18} color={onMap ? C.accent : C.muted} />
            <Text style={[st.placeText, onMap && st.placeOnMap]}>{where}</Text>
          </Pressable>
        )}
        {!!bio && <Text style={st.bio}>{bio}</Text>}
      </View>
    </>
  );
}

/**
 * The ring is a circle: the picture's 82 points plus 4 of padding on either side make 90, and the
 * radius is half of that. Its negative top margin lifts it over the cover's lower edge.
 */
const styles = (C: Tema) =>
  ({
    cover: { height: 164, backgroundColor: C.card },
    coverPicture: { flex: 1 },
    identity: { paddingHorizontal: 16 },
    ring: {
      alignSelf: 'flex-start',
      marginTop: -44,
      padding: 4,
      borderRadius: 45,
      backgroundColor: C.bg,
    },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
    nameTitle: { flexShrink: 1, fontSize: 24, color: C.text },
    trades: { marginTop: 4, fontSize: 15, lineHeight: 21, color: C.muted },
    place: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 6,
      minHeight: 44,
    },
    placeText: { flexShrink: 1, fontSize: 15, color: C.muted },
    placeOnMap: { color: C.text },
    pressed: { opacity: 0.6 },
    bio: { marginTop: 4, fontSize: 15, lineHeight: 22, color: C.text },
  }) as const;
