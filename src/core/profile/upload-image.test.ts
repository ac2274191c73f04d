/*
 * Checks what an upload sends, when it counts as done and when nothing is sent. The picker, the
 * dialogs and the form helper are mocked, and `post` is a spy that succeeds unless a test makes it
 * fail once.
 */
import { AxiosError } from 'axios';

import { api, UPLOAD } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

import { subirImagen } from './upload-image';

jest.mock('@/core/device/dialogs');
jest.mock('@/core/device/file-part');
jest.mock('@/core/device/pictures');
const post = jest.spyOn(api, 'post').mockResolvedValue({});
// Clears the recorded calls but keeps the implementations, so `post` still succeeds in the next
// test.
beforeEach(() => jest.clearAllMocks());

const picked = (file: Partial<PickedFile>) =>
  jest
    .mocked(pickPictures)
    .mockResolvedValue([{ uri: 'u', name: null, type: null, size: null, ...file }]);

// 10485760 bytes is 10 * 1024 * 1024, exactly the limit, and still passes. One byte more is
// refused in the last test.
test.each<[Partial<PickedFile>, object]>([
  [{ size: 10485760 }, { name: 'imagen.jpg', type: 'image/jpeg' }],
  [{ type: 'image/png' }, { name: 'imagen.png', type: 'image/png' }],
  [
    { name: 'yo.webp', type: 'image/webp' },
    { name: 'yo.webp', type: 'image/webp' },
  ],
])('%j is uploaded', async (file, part) => {
  picked(file);
  expect(await subirImagen('/directory/me/photo')).toBe(true);
  expect(appendFile).toHaveBeenCalledWith(expect.anything(), 'image', { uri: 'u', ...part });
  expect(post).toHaveBeenCalledWith('/directory/me/photo', expect.any(FormData), UPLOAD);
});

// URLs are compared up to the `?`. '/1.jpg?key=a' and '/1.jpg?key=b' are the same picture, so the
// failure stands. A null means that there was no picture, which differs from any URL.
test.each<[string, string | null, string, boolean]>([
  ['a first picture', null, '/1.jpg?key=b', true],
  ['another picture', '/1.jpg?key=a', '/2.jpg?key=b', true],
  ['the same one, signed anew', '/1.jpg?key=a', '/1.jpg?key=b', false],
])('after a lost response, the member has %s', async (_, before, after, isDone) => {
  picked({});
  const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
  post.mockRejectedValueOnce(lost);
  const look = jest.fn().mockResolvedValueOnce(before).mockResolvedValueOnce(after);
  const end = await subirImagen('/x', [1, 1], look).catch((failure) => failure);
  // Expects true for a finished upload, otherwise the very error that `post` threw.
  expect(end).toBe(isDone || lost);
});

test('a picture that is too large, refused access and no choice send nothing', async () => {
  picked({ size: 10485761 });
  await expect(subirImagen('/x')).rejects.toThrow('Elige una imagen de menos de 10 MB.');
  jest.mocked(pickPictures).mockResolvedValue([]);
  expect(await subirImagen('/x')).toBe(false);
  expect(showAlert).not.toHaveBeenCalled();
  jest.mocked(pickPictures).mockResolvedValue('denied');
  expect(await subirImagen('/x')).toBe(false);
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(post).not.toHaveBeenCalled();
});
