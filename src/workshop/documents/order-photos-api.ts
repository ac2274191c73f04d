import { queryOptions } from '@tanstack/react-query';

import { rowsOf } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { sessionHeaders } from '@/core/api/storage';
import { appendFile } from '@/core/device/file-part';
import type { PickedFile } from '@/core/device/files';

const LARGEST = 10 * 1024 * 1024;

/** An order's photos, each with its URL and the headers needed to fetch it. */
export const orderPhotosQuery = (order: number) =>
  queryOptions({
    queryKey: ['taller', 'fotos', order],
    queryFn: async () => {
      const ids = await readIds(path`/taller/trabajos/${order}/fotos`);
      const headers = await sessionHeaders();
      return ids.map((id) => ({
        id,
        uri: API_URL + path`/taller/trabajos/${order}/fotos/${id}`,
        headers,
      }));
    },
  });

/**
 * Uploads pictures one by one, removing each from `left` once it is stored. Stops at the first
 * failure, so a retry with the same array resumes there.
 */
export async function uploadOrderPhotos(order: number, left: PickedFile[]): Promise<void> {
  const address = path`/taller/trabajos/${order}/fotos`;
  while (left.length) {
    const { uri, name, type, size } = left[0]!;
    if (size && size > LARGEST) throw new Error(`${size} bytes are too many`);
    const form = new FormData();
    const part = { uri, name: name ?? 'foto.jpg', type: type ?? 'image/jpeg' };
    await appendFile(form, 'image', part);
    const before = await readIds(address);
    await carryOut(
      address,
      // Photos over a slow connection take their time.
      () => api.post(address, form, { timeout: 90_000 }),
      (now) => idsIn(now).some((id) => !before.includes(id)),
    );
    left.shift();
  }
}

const idsIn = (body: unknown) => rowsOf<{ id: number }>(body).map(({ id }) => id);
const readIds = async (address: string) => idsIn((await api.get(address)).data);
