import { queryOptions } from '@tanstack/react-query';

import { rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { getToken } from '@/core/api/storage';
import { appendFile } from '@/core/device/file-part';
import type { PickedFile } from '@/core/device/files';

const LARGEST = 10 * 1024 * 1024;

/** An order's photos, with the token that each of their pictures is fetched with. */
export const orderPhotosQuery = (order: number) =>
  queryOptions({
    queryKey: ['taller', 'fotos', order],
    queryFn: async () => {
      const [{ data }, token] = await Promise.all([
        api.get(path`/taller/trabajos/${order}/fotos`),
        getToken(),
      ]);
      return rowsOf<{ id: number }>(data).map(({ id }) => ({
        id,
        uri: API_URL + path`/taller/trabajos/${order}/fotos/${id}`,
        headers: { Authorization: `Bearer ${token ?? ''}` },
      }));
    },
  });

/** Sends pictures one after another. One that is too large or refused ends it; those before it stay. */
export async function uploadOrderPhotos(order: number, pictures: PickedFile[]): Promise<void> {
  for (const { uri, name, type, size } of pictures) {
    if (size && size > LARGEST) throw new Error(`${size} bytes are too many`);
    const form = new FormData();
    const part = { uri, name: name ?? 'foto.jpg', type: type ?? 'image/jpeg' };
    await appendFile(form, 'image', part);
    // Photos over a slow connection take their time.
    await api.post(path`/taller/trabajos/${order}/fotos`, form, { timeout: 90_000 });
  }
}
