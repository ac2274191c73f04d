import type { PaginaComunidad } from '@/community/pages';
import type { Lines } from '@/community/send-once';
import { queryClient } from '@/core/query/query-client';

import { addComment, changePost, fetchComments, type Comentario } from './api';
import { commentsQuery } from './queries';

/**
 * Tells `useWriting` how to load, send and recognise the comments on a post. A sent comment is
 * recognised by its text and its author's name, since others may write the same text.
 */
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
  isIt: ({ body, author }, { text }) =>
    body.trim() === text.trim() && withSingleSpaces(author.name) === withSingleSpaces(ownName),
});

/** Collapses repeated spaces: the server may put several between first and last name. */
const withSingleSpaces = (name: string | null | undefined) => name?.trim().replace(/\s+/g, ' ');
