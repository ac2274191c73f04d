import { paginar, type PaginaComunidad } from '@/community/pages';
import { api } from '@/core/api/client';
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

/** The posts of everybody or, with a person id, of one member. */
export async function fetchFeed(
  page = 1,
  personId?: number | null,
): Promise<PaginaComunidad<Publicacion>> {
  const params = { page, per_page: 15, ...(personId && { person_id: personId }) };
  return paginar((await api.get('/admin/feed', { params })).data, page);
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
  return paginar((await api.get(path`/admin/feed/${postId}/comments`, { params })).data, page);
}

export async function addComment(postId: number, body: string): Promise<void> {
  await api.post(path`/admin/feed/${postId}/comments`, { body });
}

export async function deletePost(postId: number): Promise<void> {
  await api.delete(path`/admin/feed/${postId}`);
}

export async function createPost(uri: string, caption: string): Promise<void> {
  const name = uri.split('/').at(-1) || `foto-${Date.now()}.jpg`;
  const type = name.split('.').at(-1)?.toLowerCase() === 'png' ? 'image/png' : 'image/jpeg';
  const form = new FormData();
  await appendFile(form, 'image', { uri, name, type });
  if (caption.trim()) form.append('caption', caption.trim());
  await api.post('/admin/feed', form, { timeout: 60_000 });
}
