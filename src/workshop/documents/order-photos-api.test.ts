/*
 * Tests of the order, the size limit and the retries of `uploadOrderPhotos`. The first spies on
 * `api`, while the others let `answerWith` play a server whose photo ids are in `stored`. Retries
 * pass the same array again, since the function keeps its progress there.
 */
import { api } from '@/core/api/client';
import { answerWith } from '@/core/api/testing';
import { appendFile } from '@/core/device/file-part';

import { uploadOrderPhotos } from './order-photos-api';

jest.mock('@/core/device/secure-store');
jest.mock('@/core/device/file-part');

afterEach(() => jest.restoreAllMocks());

const photo = (uri: string, size: number | null) => ({ uri, name: null, type: null, size });

test('photos are sent one by one, up to the first that is too large', async () => {
  const post = jest.spyOn(api, 'post').mockResolvedValue({});
  jest.spyOn(api, 'get').mockResolvedValue({ data: { data: [] } });
  // 10485760 is 10 × 1024 × 1024, the largest size allowed, so `b` passes and `c` is one byte too
  // large. An unknown size isn't checked. `d` is small, but comes after the failure.
  const photos = [photo('a', null), photo('b', 10485760), photo('c', 10485761), photo('d', 1)];
  await expect(uploadOrderPhotos(7, photos)).rejects.toThrow();
  expect(photos.map(({ uri }) => uri)).toEqual(['c', 'd']);

  expect(post.mock.calls.map(([address]) => address)).toEqual(
    Array(2).fill('/taller/trabajos/7/fotos'),
  );
  const part = { name: 'foto.jpg', type: 'image/jpeg' };
  expect(jest.mocked(appendFile).mock.calls.map(([, field, file]) => [field, file])).toEqual([
    ['image', { uri: 'a', ...part }],
    ['image', { uri: 'b', ...part }],
  ]);
});

test('a retry doesn’t upload a photo again that was stored although its response was lost', async () => {
  const stored = [5];
  let isOffline = false;
  answerWith(({ method }) => {
    if (method === 'get') return isOffline ? 503 : { data: stored.map((id) => ({ id })) };
    // The new ids are 6 and then 7, as the length is 1 and then 2.
    stored.push(stored.length + 5);
    // The response of the first upload is lost, and the lookup after it fails, too.
    isOffline = stored.length === 2;
    return isOffline ? 504 : {};
  });
  const photos = [photo('a', 1), photo('b', 1)];
  await expect(uploadOrderPhotos(7, photos)).rejects.toThrow();
  isOffline = false;
  await uploadOrderPhotos(7, photos);
  // The retry finds 6, which wasn't there before the first attempt, and takes it for `a`. Only `b`
  // is sent, as 7. Sending `a` again would have added a fourth id.
  expect(stored).toEqual([5, 6, 7]);
});

test('a retry uploads a rejected photo, also when another device has added one meanwhile', async () => {
  const stored = [5];
  let status: number | object = 500;
  answerWith(({ method }) => {
    if (method === 'get') return { data: stored.map((id) => ({ id })) };
    if (status !== 500) stored.push(7);
    return status;
  });
  const photos = [photo('a', 1)];
  await expect(uploadOrderPhotos(7, photos)).rejects.toThrow();
  // Photo 6 is the other device's. The answer 500 made the function forget the ids it had noted,
  // so the retry starts from 5 and 6 and doesn't mistake 6 for its own photo.
  stored.push(6);
  status = {};
  await uploadOrderPhotos(7, photos);
  expect(stored).toEqual([5, 6, 7]);
});
