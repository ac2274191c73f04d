import { api } from '@/core/api/client';
import { appendFile } from '@/core/device/file-part';

import { uploadOrderPhotos } from './order-photos-api';

jest.mock('@/core/device/secure-store');
jest.mock('@/core/device/file-part');

test('photos are sent one by one, up to the first that is too large', async () => {
  const post = jest.spyOn(api, 'post').mockResolvedValue({});
  jest.spyOn(api, 'get').mockResolvedValue({ data: { data: [] } });
  const photo = (uri: string, size: number | null) => ({ uri, name: null, type: null, size });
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
