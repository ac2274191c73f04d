import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { refreshAfterLike } from '@/community/refresh';

import { toggleLike, type Publicacion } from './api';
import { replacePost } from './feed-pages';
import { PostAction } from './post-action';

type Shown = { liked: boolean; count: number };

/**
 * Likes on their way, by post. The list may drop a card meanwhile and build it again: the new one
 * then goes on where the old one was.
 */
const underWay = new Map<number, { shown: Shown; settled: Promise<Shown> }>();

/** The heart answers at once; the server's answer then sets it right, or back when it failed. */
export function LikeButton({ post }: { post: Publicacion }) {
  const cache = useQueryClient();
  const [shown, setShown] = useState<Shown>(
    () => underWay.get(post.id)?.shown ?? { liked: post.liked_by_me, count: post.likes_count },
  );
  const { liked, count } = shown;

  useEffect(() => {
    void underWay.get(post.id)?.settled.then(setShown);
  }, [post.id]);

  const ask = async (): Promise<Shown> => {
    const answer = await toggleLike(post.id).catch(() => null);
    underWay.delete(post.id);
    if (!answer) return shown;
    void replacePost(cache, post.id, (held) => [
      { ...held, liked_by_me: answer.liked, likes_count: answer.likes_count },
    ]);
    void refreshAfterLike(cache);
    return { liked: answer.liked, count: answer.likes_count };
  };

  const toggle = () => {
    if (underWay.has(post.id)) return;
    const next = { liked: !liked, count: count + (liked ? -1 : 1) };
    const settled = ask();
    underWay.set(post.id, { shown: next, settled });
    setShown(next);
    void settled.then(setShown);
  };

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
