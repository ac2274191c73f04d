import { fireEvent, screen } from '@testing-library/react-native';

import { openApp, tap } from './open-app';
import { choose } from './pickers';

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
