import { queryOptions } from '@tanstack/react-query';

import { rowsOf } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { isUnanswered } from '@/core/api/errors';
import { tellNews } from '@/core/api/news';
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
 * A photo to upload. `before` has the ids of the order's photos from before the first attempt to
 * upload this one.
 */
type PhotoToUpload = PickedFile & { before?: number[] };

/**
 * Uploads pictures one by one, removing each from `left` once it is stored. Stops at the first
 * failure, so a retry with the same array resumes there.
 */
export async function uploadOrderPhotos(order: number, left: PhotoToUpload[]): Promise<void> {
  const address = path`/taller/trabajos/${order}/fotos`;
  while (left.length) {
    const photo = left[0]!;
    const { uri, name, type, size } = photo;
    if (size && size > LARGEST) throw new Error(`${size} bytes are too many`);
    const form = new FormData();
    const part = { uri, name: name ?? 'foto.jpg', type: type ?? 'image/jpeg' };
    await appendFile(form, 'image', part);
    const now = await readIds(address);
    const before = (photo.before ??= now);
    const isStored = (ids: number[]) => ids.some((id) => !before.includes(id));
    if (isStored(now)) {
      // An earlier attempt timed out, but the server stored the photo: only refetch the list.
      tellNews(true);
    } else {
      await carryOut(
        address,
        // A long timeout, in ms: photos upload slowly on a poor connection.
        () => api.post(address, form, { timeout: 90_000 }),
        (body) => isStored(idsIn(body)),
      ).catch((failure) => {
        // The server has answered with an error, so the photo isn't stored. Photos that appear
        // before a retry come from other devices.
        if (!isUnanswered(failure)) photo.before = undefined;
        throw failure;
      });
    }
    left.shift();
  }
}

const idsIn = (body: unknown) => rowsOf<{ id: number }>(body).map(({ id }) => id);
const readIds = async (address: string) => idsIn((await api.get(address)).data);
