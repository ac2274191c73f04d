/*
 * Tests photos in the form for a new post: one picked from the gallery is published, and one taken
 * as the app ended comes back after a restart.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getPref } from '@/core/api/storage';

import { openApp, tap } from './open-app';
import { choose, endAppInCamera } from './pickers';

test('a member’s photo goes out as the phone sends files, and is published', async () => {
  const { world } = await openApp('marta@example.com', '/publicar');
  choose('butaca.png');
  await tap('Elegir de la galería');
  fireEvent.changeText(await screen.findByLabelText('Texto de la publicación'), 'Recién terminada');
  await tap('Publicar');

  await screen.findByText('Recién terminada');
  expect(world.feed.posts[0]).toMatchObject({ caption: 'Recién terminada' });
  expect([...world.images]).toMatchObject([
    [expect.stringMatching(/butaca\.png$/), { type: 'image/png' }],
  ]);
});

test('a photo that was taken as the phone ended the app is in its form again, for the same person', async () => {
  await openApp('marta@example.com', '/publicar');
  choose();
  endAppInCamera();
  await tap('Tomar foto');
  // The camera never returns here, so this waits until the app has stored whose form it was.
  // Unmounting then stands for the end of the app.
  await waitFor(async () => expect(await getPref('camera_user')).toMatch(/post$/));
  screen.unmount();

  // Another user must still see the empty form, and the photo must remain for Marta.
  await openApp('tomas@example.com', '/publicar');
  await screen.findByText('Tomar foto');
  screen.unmount();

  await openApp('marta@example.com', '/publicar');
  await screen.findByText('Tocar para cambiar la foto');
});
