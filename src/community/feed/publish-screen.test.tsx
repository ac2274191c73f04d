import { fireEvent, screen } from '@testing-library/react-native';

import { pickPictures } from '@/core/device/pictures';
import { renderScreen } from '@/core/shell/testing';

import { Publicar } from './publish-screen';

jest.mock('@/core/device/pictures');

test('a double tap opens the gallery once', async () => {
  jest.mocked(pickPictures).mockReturnValue(new Promise(() => undefined));
  await renderScreen(<Publicar />);
  const gallery = screen.getByRole('button', { name: 'Elegir de la galería' });
  fireEvent.press(gallery);
  fireEvent.press(gallery);
  expect(pickPictures).toHaveBeenCalledTimes(1);
});
