import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { toggleLike, type Publicacion } from './api';
import { replacePost } from './feed-pages';
import { PostAction } from './post-action';

/** The heart answers at once; the server's answer then sets it right, or back when it failed. */
export function LikeButton({ post }: { post: Publicacion }) {
  const cache = useQueryClient();
  const { run } = useOneAtATime();
  const [{ liked, count }, setShown] = useState({
    liked: post.liked_by_me,
    count: post.likes_count,
  });

  const toggle = () =>
    run(async () => {
      setShown({ liked: !liked, count: count + (liked ? -1 : 1) });
      const answer = await toggleLike(post.id).catch(() => null);
      if (!answer) return setShown({ liked, count });
      setShown({ liked: answer.liked, count: answer.likes_count });
      void replacePost(cache, post.id, (held) => [
        { ...held, liked_by_me: answer.liked, likes_count: answer.likes_count },
      ]);
      void cache.invalidateQueries({ queryKey: ['ranking'] });
    });

  return (
    <PostAction
      icon={liked ? 'heart' : 'heart-outline'}
      text={count}
      label={liked ? 'Quitar me gusta' : 'Me gusta'}
      color={liked ? '#e0565b' : undefined}
      selected={liked}
      onPress={toggle}
    />
  );
}
