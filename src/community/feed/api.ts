import { paginar, type PaginaComunidad } from '@/community/pages';
import { fieldsOf, textOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';

export type Publicacion = {
  id: number;
  image_url?: string | null;
  caption?: string | null;
  created_at: string;
  likes_count: number;
  liked_by_me: boolean;
  comments_count: number;
  author: {
    person_id: number;
    name?: string | null;
    slug?: string | null;
    avatar_url?: string | null;
  };
};

export type Comentario = {
  id: number;
  body: string;
  created_at: string;
  author: { name?: string | null; avatar_url?: string | null };
};

/** Older posts lack some of their parts, and a member who left has no name. */
function readPost(post: Publicacion): Publicacion {
  return {
    ...post,
    image_url: textOf(post.image_url),
    caption: textOf(post.caption),
    created_at: textOf(post.created_at),
    likes_count: Number(post.likes_count) || 0,
    comments_count: Number(post.comments_count) || 0,
    author: { person_id: Number(fieldsOf(post.author).person_id), ...readAuthor(post.author) },
  };
}

function readAuthor(author: unknown) {
  const { name, slug, avatar_url } = fieldsOf(author);
  return { name: textOf(name), slug: textOf(slug), avatar_url: textOf(avatar_url) };
}

/** The posts of everybody or, with a person id, of one member. */
export async function fetchFeed(
  page = 1,
  personId?: number | null,
): Promise<PaginaComunidad<Publicacion>> {
  const params = { page, per_page: 15, ...(personId && { person_id: personId }) };
  const posts = paginar<Publicacion>((await api.get('/admin/feed', { params })).data, page);
  return { ...posts, items: posts.items.map(readPost) };
}

/** Likes or unlikes: the server decides which, and its answer tells. */
export async function toggleLike(postId: number) {
  const { data: body } = await api.post(path`/admin/feed/${postId}/like`);
  const answer = body?.data ?? body;
  return {
    liked: Boolean(answer?.liked ?? answer?.liked_by_me),
    likes_count: Number(answer?.likes_count ?? 0),
  };
}

export async function fetchComments(
  postId: number,
  page = 1,
): Promise<PaginaComunidad<Comentario>> {
  const params = { page, per_page: 30 };
  const { data } = await api.get(path`/admin/feed/${postId}/comments`, { params });
  const comments = paginar<Comentario>(data, page);
  const read = (comment: Comentario): Comentario => ({
    ...comment,
    body: textOf(comment.body),
    created_at: textOf(comment.created_at),
    author: readAuthor(comment.author),
  });
  return { ...comments, items: comments.items.map(read) };
}

export async function addComment(postId: number, body: string): Promise<void> {
  await api.post(path`/admin/feed/${postId}/comments`, { body });
}

/** Deletes a post. One that is gone already, perhaps by a try whose answer got lost, is no failure. */
export async function deletePost(postId: number): Promise<void> {
  try {
    await api.delete(path`/admin/feed/${postId}`);
  } catch (failure) {
    if (httpStatus(failure) !== 404) throw failure;
  }
}

export async function createPost(uri: string, caption: string): Promise<void> {
  const name = uri.split('/').at(-1) || `foto-${Date.now()}.jpg`;
  const type = name.split('.').at(-1)?.toLowerCase() === 'png' ? 'image/png' : 'image/jpeg';
  const form = new FormData();
  await appendFile(form, 'image', { uri, name, type });
  if (caption.trim()) form.append('caption', caption.trim());
  await api.post('/admin/feed', form, { timeout: 60_000 });
}
