/*
 * Draws a post with its author, photo, caption and actions. The author's details come with the
 * post, and a separately loaded entry adds the place and a missing picture. The card itself
 * changes nothing: likes, deletion and sharing are left to what it calls, and a change to the
 * cached post comes back as a new `post`.
 */
import { useRouter } from 'expo-router';
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { lugar } from '@/community/directory/api';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { UserAvatar } from '@/core/ui/user-avatar';

import type { Publicacion } from './api';
import { LikeButton } from './like-button';
import { OwnPostOptions } from './own-post-options';
import { PostAction } from './post-action';
import { PostPhoto } from './post-photo';
import { authorQuery } from './queries';
import { sharePost } from './share-post';
import { TimeAgo } from './time-ago';

type Props = {
  /**
   * Compared by reference, so an unchanged post must stay the same object and a changed one must
   * be a new one, as `changePost` makes it. Changing a post in place would leave the card as it
   * was.
   */
  post: Publicacion;
  /** The signed-in member's person id, which allows them to delete their own posts. */
  miPersonId: number | null;
};

/** One post of the feed. Memoised: the list around it draws often, and most posts stay the same. */
export const PostCard = memo(function PostCard({ post, miPersonId }: Props) {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  const { author } = post;
  // Undefined until loaded, so the card can first appear without the place.
  const { data: entry } = useQuery(authorQuery(author));
  // `||` also covers the empty name that `readAuthor` gives, or one of spaces only.
  const name = author.name?.trim() || 'Tapicero';
  const place = entry && lugar(entry);

  // The `!` holds because the link is disabled for an empty or missing slug.
  const openProfile = () =>
    router.push({ pathname: '/tapicero/[slug]', params: { slug: author.slug! } });

  // An empty photo address or caption is left out, as is a caption of spaces only. `!!` turns an
  // empty string into false, because React Native takes no bare string outside a `Text`.
  return (
    <View style={st.card} role="article">
      <View style={st.header}>
        <Pressable
          role="link"
          aria-label={`Ver perfil de ${name}`}
          disabled={!author.slug}
          onPress={openProfile}
          style={({ pressed }) => [st.author, pressed && st.pressed]}
        >
          <UserAvatar size={30} uri={author.avatar_url || entry?.avatar} name={author.name} />
          <View style={st.names}>
            <Text style={st.name} numberOfLines={1}>
              {name}
            </Text>
            {!!place && (
              <Text style={st.detail} numberOfLines={1}>
                {place}
              </Text>
            )}
          </View>
        </Pressable>
        <TimeAgo date={post.created_at} style={st.detail} />
        {miPersonId !== null && Number(author.person_id) === miPersonId && (
          <OwnPostOptions id={post.id} />
        )}
      </View>

      {!!post.image_url && (
        <PostPhoto address={post.image_url} label={`Foto publicada por ${name}`} />
      )}
      {!!post.caption?.trim() && (
        <Text style={[st.caption, !!post.image_url && st.underPhoto]}>{post.caption}</Text>
      )}

      <View style={st.actions}>
        <LikeButton post={post} />
        <PostAction
          icon="chatbubble-outline"
          text={post.comments_count}
          label="Ver comentarios"
          onPress={() => router.push({ pathname: '/post/[id]', params: { id: post.id } })}
        />
        <View style={st.gap} />
        <PostAction
          icon="logo-facebook"
          iconColor="#1877F2"
          text="Compartir"
          label="Compartir publicación en Facebook"
          onPress={() => void sharePost(post.id)}
        />
      </View>
    </View>
  );
});

/**
 * `gap` takes the free width and pushes the Facebook button to the right edge. The header's 56
 * points are the author's 44 plus 6 above and below. Only a caption under a photo gets space above
 * it.
 */
const styles = (C: Tema) =>
  ({
    card: { borderBottomWidth: 8, borderBottomColor: C.card, backgroundColor: C.bg },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 56,
      paddingHorizontal: 16,
      paddingVertical: 6,
    },
    author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
    pressed: { opacity: 0.6 },
    names: { flex: 1 },
    name: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: C.text },
    detail: { fontSize: 12, lineHeight: 16, color: C.muted },
    caption: {
      paddingHorizontal: 16,
      fontSize: 15,
      lineHeight: 22,
      color: C.text,
    },
    underPhoto: { paddingTop: 12 },
    actions: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      paddingHorizontal: 16,
      paddingVertical: 4,
    },
    gap: { flex: 1 },
  }) as const;
