/*
 * Draws a square tile that opens its post when tapped, with a delete button over the top right
 * corner. Deleting is left to the owner: the tile reports the tap through onDelete and gets back,
 * in deleting, the id that is under way.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { ActivityIndicator, Pressable, View } from 'react-native';

import type { Publicacion } from '@/community/feed/api';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = {
  /**
   * Supplies the image, the id for the route, and the caption, which is the spoken label. An empty
   * caption falls back to a general label.
   */
  post: Publicacion;
  /** The id of the post that is being deleted, whether this one or another. */
  deleting: number | undefined;
  /**
   * Called on the tap itself, without asking for confirmation here.
   */
  onDelete: () => void;
};

/** One photo of the portfolio, with its delete button. */
export function PortfolioPhoto({ post, deleting, onDelete }: Props) {
  // The two pressables are siblings, the delete button being the later one, so it lies on top and
  // a tap on it doesn't open the post. While post 7 is being deleted, the tile of post 9 keeps its
  // bin icon but is disabled too; the tile of post 7 shows the spinner.
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  return (
    <View style={st.tile}>
      <Pressable
        role="button"
        aria-label={post.caption || 'Ver foto del trabajo'}
        onPress={() => router.push({ pathname: '/post/[id]', params: { id: post.id } })}
        style={({ pressed }) => [st.open, pressed && st.pressed]}
      >
        <Image source={post.image_url} contentFit="cover" transition={150} style={st.photo} />
      </Pressable>
      <Pressable
        role="button"
        aria-label="Eliminar foto del portafolio"
        disabled={deleting !== undefined}
        onPress={onDelete}
        style={({ pressed }) => [st.corner, pressed && st.pressed]}
      >
        <View style={st.bin}>
          {deleting === post.id ? (
            <ActivityIndicator size={14} color="#FFFFFF" />
          ) : (
            <Ionicons name="trash-outline" size={15} color="#FFFFFF" />
          )}
        </View>
      </Pressable>
    </View>
  );
}

/**
 * Three tiles of 33.333% make 99.999%, which fits in one row. The padding of 2 leaves a gap of 4
 * between neighbouring photos. In the corner, the 28-wide bin and its padding of 8 on both sides
 * fill the 44 of the touch target exactly.
 */
const styles = (C: Tema) =>
  ({
    tile: { width: '33.333%', aspectRatio: 1, padding: 2 },
    open: { flex: 1 },
    photo: { flex: 1, borderRadius: 12, backgroundColor: C.card },
    pressed: { opacity: 0.6 },
    // The touch target of the delete button. Its icon is smaller, to cover less of the photo.
    corner: {
      position: 'absolute',
      top: 0,
      right: 0,
      width: 44,
      height: 44,
      alignItems: 'flex-end',
      padding: 8,
    },
    bin: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 14,
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
  }) as const;
