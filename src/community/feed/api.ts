/*
 * Sends the feed's requests and brings the answers into the shape the screens rely on. Reads go
 * through `paginar` and then `readPost` or `readComment`, which replace missing text and counts.
 * `setLike` and `deletePost` wait for the server and only then change the cached lists under the
 * key 'feed', so a failed request leaves those as they were. `createPost` and `addComment` return
 * what was stored and leave the cache to their callers.
 */
import { paginar, type PaginaComunidad } from '@/community/pages';
import { fieldsOf, recordIn, textOf } from '@/core/api/answers';
import { deleteRecord, sendAgain } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import { putRecord } from '@/core/query/put-record';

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

/** Fills in missing fields: older posts lack some, and authors who have left have no name. */
function readPost(post: Publicacion): Publicacion {
  // The spread comes first so that the cleaned fields win. A missing `person_id` becomes NaN,
  // which equals no member's id, so nobody is offered to delete that post.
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

/** Toggles the like on the server, and returns the resulting state. */
export async function toggleLike(postId: number) {
  const { data: body } = await api.post(path`/admin/feed/${postId}/like`);
  // Either name may carry the state: `liked` is used if it is there, even when false, otherwise
  // `liked_by_me`.
  const { liked, liked_by_me, likes_count = 0 } = recordIn(body);
  return { liked: Boolean(liked ?? liked_by_me), likes_count: Number(likes_count) };
}

/**
 * Sets the like to `liked`, toggling twice if needed: the post may have been liked from another
 * phone, or by an unconfirmed earlier attempt.
 */
export async function setLike(postId: number, liked: boolean): Promise<void> {
  const send = async () => {
    const answer = await toggleLike(postId);
    // If the post was already liked and `liked` is true, the first toggle answers false and the
    // second true. As each run compares anew, `send` can be repeated after an attempt with an
    // unknown outcome.
    return answer.liked === liked ? answer : toggleLike(postId);
  };
  const { likes_count } = await sendAgain(send);
  changePost(postId, { liked_by_me: liked, likes_count });
}

/** Updates a post in every cached list. */
export const changePost = (id: number, known: Partial<Publicacion>): void =>
  putRecord<Publicacion>(['feed'], id, (post) => ({ ...post, ...known }));

const readComment = (comment: Comentario): Comentario => ({
  ...comment,
  body: textOf(comment.body),
  created_at: textOf(comment.created_at),
  author: readAuthor(comment.author),
});

export async function fetchComments(
  postId: number,
  page = 1,
): Promise<PaginaComunidad<Comentario>> {
  const params = { page, per_page: 30 };
  const { data } = await api.get(path`/admin/feed/${postId}/comments`, { params });
  const comments = paginar<Comentario>(data, page);
  // The larger number wins: a total of 0 beside 3 comments makes the post show 3.
  changePost(postId, { comments_count: Math.max(comments.total, comments.items.length) });
  return { ...comments, items: comments.items.map(readComment) };
}

export async function addComment(postId: number, body: string): Promise<Comentario> {
  const { data } = await api.post(path`/admin/feed/${postId}/comments`, { body });
  return readComment(recordIn(data));
}

export async function deletePost(postId: number): Promise<void> {
  await deleteRecord(path`/admin/feed/${postId}`);
  putRecord(['feed'], postId, () => null);
}

/** Publishes a post, and resolves to the stored post. */
export async function createPost(uri: string, caption: string): Promise<Publicacion> {
  // An address ending in a slash gives an empty name, hence `||` and not `??`.
  const name = uri.split('/').at(-1) || `foto-${Date.now()}.jpg`;
  // A name without a dot is its own last part: "silla" isn't "png" and is sent as JPEG, like every
  // other extension.
  const type = name.split('.').at(-1)?.toLowerCase() === 'png' ? 'image/png' : 'image/jpeg';
  const form = new FormData();
  // Awaited so that the photo is in the form before the request takes it.
  await appendFile(form, 'image', { uri, name, type });
  if (caption.trim()) form.append('caption', caption.trim());
  const { data } = await api.post('/admin/feed', form, { timeout: 60_000 });
  return readPost(recordIn(data));
}
