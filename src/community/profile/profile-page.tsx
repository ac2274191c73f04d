/*
 * Builds the whole profile as one list, so that the head, the photo grid and the closing links
 * scroll together. The portfolio is first reduced to entries that have a picture. That list feeds
 * both the grid and the count of works, so the two agree. A tap on a photo leads to its post in
 * the app or, if it has none, to the picture itself outside the app.
 */
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { FlatList, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PerfilPublico } from '@/community/directory/api';
import { openOutside } from '@/community/open-outside';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';

import { Contact } from './contact';
import { instagramLink } from './contact-links';
import { Figures } from './figures';
import { Identity } from './identity';

/**
 * A tile of the grid. `id` is that of the post to open, and null means that there is only a
 * picture.
 */
type Photo = { id: number | null; address: string; titulo: string | null };

/** A member's profile: who they are, how to reach them, and their work. */
export function ProfilePage({ slug, profile }: { slug: string; profile: PerfilPublico }) {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const { instagram, miembroDesde } = profile;
  // Takes `url`, or `imagen` if that is empty or null, and drops an entry that has neither. Of
  // five entries with one lacking both, four tiles remain and the count says 4.
  const photos = profile.portafolio.flatMap(({ id, url, imagen, titulo }): Photo[] => {
    const address = url || imagen;
    return address ? [{ id, address, titulo }] : [];
  });

  // `== null` also catches an undefined id, while an id of 0 would still count as a post.
  const open = ({ id, address }: Photo) =>
    id == null
      ? void openOutside(address)
      : router.push({ pathname: '/post/[id]', params: { id: String(id) } });

  // The index is part of the key because the same picture may occur twice, and equal keys would
  // confuse the list. The bottom inset is added to the padding so that the last line can scroll
  // clear of the system's bar.
  return (
    <FlatList
      data={photos}
      numColumns={3}
      keyExtractor={({ address }, i) => `${address}-${i}`}
      contentContainerStyle={{ paddingBottom: bottom + 32 }}
      columnWrapperStyle={st.gridRow}
      renderItem={({ item }) => (
        <Pressable
          role="button"
          aria-label={item.titulo || 'Ver trabajo'}
          onPress={() => open(item)}
          style={({ pressed }) => [st.tile, pressed && st.pressed]}
        >
          <Image source={item.address} contentFit="cover" style={st.photo} />
        </Pressable>
      )}
      ListHeaderComponent={
        <>
          <Identity profile={profile} />
          <View style={st.section}>
            <Figures
              figures={[
                [profile.followers, 'Seguidores'],
                [profile.likes, 'Me gusta'],
                [photos.length, 'Trabajos'],
              ]}
            />
            <Contact slug={slug} profile={profile} />
            <AppText kind="title">Trabajos</AppText>
          </View>
        </>
      }
      ListEmptyComponent={
        <AppText kind="muted" style={st.empty}>
          Todavía no hay trabajos publicados.
        </AppText>
      }
      ListFooterComponent={
        <View style={st.closing}>
          {!!instagram && (
            <Pressable
              role="link"
              onPress={() => void openOutside(instagramLink(instagram))}
              style={({ pressed }) => [st.link, pressed && st.pressed]}
            >
              <Text style={st.linkText}>Instagram · {instagram}</Text>
            </Pressable>
          )}
          {!!miembroDesde && <AppText kind="detail">Miembro desde {miembroDesde}</AppText>}
        </View>
      }
    />
  );
}

/**
 * A row's padding of 14 plus a tile's 2 aligns the photos with the 16 of the other sections, and
 * leaves 4 between neighbours. The width is a third rather than `flex: 1`, so that one or two
 * photos in the last row don't stretch.
 */
const styles = (C: Tema) =>
  ({
    section: { gap: 20, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 12 },
    gridRow: { paddingHorizontal: 14 },
    tile: { width: '33.333%', aspectRatio: 1, padding: 2 },
    photo: { flex: 1, borderRadius: 12, backgroundColor: C.card },
    pressed: { opacity: 0.6 },
    empty: { paddingHorizontal: 16, paddingVertical: 12 },
    closing: { gap: 4, paddingHorizontal: 16, paddingTop: 16 },
    link: { maxWidth: '100%', minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
    linkText: { fontSize: 15, color: C.accent },
  }) as const;
