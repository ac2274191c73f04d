/*
 * Toggles a like, showing the wanted state from the job in place of the cached one.
 */
import { useJobs } from '@/core/ui/use-jobs';

import { setLike, type Publicacion } from './api';
import { PostAction } from './post-action';

/** The heart changes at once, and reverts if the request fails. */
export function LikeButton({ post }: { post: Publicacion }) {
  const { id, liked_by_me, likes_count } = post;
  const { content: liked = liked_by_me, run } = useJobs<boolean>(`like of ${id}`, 'Tu «Me gusta»');

  const toggle = () =>
    void run('like', () => setLike(id, !liked), 'No se pudo guardar', {
      content: !liked,
      inline: true,
    });

  // With 4 likes and a new one of one's own, 4 + 1 - 0 = 5; once the cache holds the like, 5 + 1 -
  // 1 stays 5.
  return (
    <PostAction
      icon={liked ? 'heart' : 'heart-outline'}
      text={likes_count + Number(liked) - Number(liked_by_me)}
      label={liked ? 'Quitar me gusta' : 'Me gusta'}
      color={liked ? '#e0565b' : undefined}
      selected={liked}
      onPress={toggle}
    />
  );
}
