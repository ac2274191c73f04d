import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';

import { sharePost } from './share-post';

jest.mock('@/core/device/dialogs');
jest.mock('@/core/device/links');
jest.mock('@/core/api/roots', () => ({ API_ROOT: 'https://velmora.example:8443/root/' }));

test('shares the public page, and says so when that is impossible', async () => {
  const page = encodeURIComponent('https://velmora.example:8443/velmora/publicaciones/12');
  jest.mocked(openLink).mockResolvedValue(true);
  await sharePost(12);
  expect(openLink).toHaveBeenCalledWith(`https://www.facebook.com/sharer/sharer.php?u=${page}`);
  expect(showAlert).not.toHaveBeenCalled();

  for (const id of [0, -1, 1.5, 2 ** 53]) await sharePost(id);
  expect(openLink).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledTimes(4);

  jest.mocked(openLink).mockResolvedValue(false);
  await sharePost(12);
  expect(showAlert).toHaveBeenLastCalledWith('No se pudo abrir Facebook', 'Intenta de nuevo.');
});
