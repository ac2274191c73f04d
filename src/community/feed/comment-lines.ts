import type { PaginaComunidad } from '@/community/pages';
import type { Lines } from '@/community/send-once';
import { queryClient } from '@/core/query/query-client';

import { addComment, changePost, fetchComments, type Comentario } from './api';
import { commentsQuery } from './queries';

/** What is said about a post. Others may say the same: one's own go by the name as well. */
export const commentLines = (
  postId: number,
  ownName: string,
): Lines<Comentario, PaginaComunidad<Comentario>> => ({
  title: 'Tu comentario',
  key: commentsQuery(postId).queryKey,
  read: () => fetchComments(postId),
  linesOf: ({ items }) => items,
  withLine: (page, comment) => ({
    ...page,
    items: [comment, ...page.items],
    total: page.total + 1,
  }),
  send: async ({ text }) => {
    const comment = await addComment(postId, text.trim());
    const before = queryClient.getQueryData(commentsQuery(postId).queryKey);
    if (before) changePost(postId, { comments_count: before.total + 1 });
    return comment;
  },
  isIt: ({ body, author }, { text }) => body.trim() === text.trim() && author.name === ownName,
});
