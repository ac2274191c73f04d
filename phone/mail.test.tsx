/*
 * Sends a mail with an attachment through the whole app, then checks what the server's `world` has
 * recorded, including a version 4 UUID as the request id.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { openApp, tap } from './open-app';
import { choose } from './pickers';

test('a mail goes out with a file of the phone', async () => {
  const { world } = await openApp('marta@example.com', '/taller/correo');
  await tap('Escribir correo');
  for (const [label, text] of Object.entries({
    Destinatario: 'ana@client.example',
    Asunto: 'El plano',
    Mensaje: 'Va el plano de la banca.',
  })) {
    fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  // Queued before the tap, since the picker returns what is already chosen. The quotes, spaces,
  // `ñ` and `%` must reach the server unchanged.
  choose('Plano de la "banca" ñ 100%.png');
  await tap('Archivo');
  await screen.findByText('Plano de la "banca" ñ 100%.png');
  await tap('Enviar correo');

  // After sending, the inbox is shown again.
  await screen.findByRole('button', { name: 'Escribir correo' });
  const sent = world.mail.letters.at(-1)!;
  expect(sent).toMatchObject({
    recipient: 'ana@client.example',
    request_id: expect.stringMatching(
      /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/,
    ),
    files: [{ name: 'Plano de la "banca" ñ 100%.png', mime: 'image/png' }],
  });
  // Shows that the image's bytes arrived, not just its name.
  expect((await sent.files[0]!.content(world)).byteLength).toBeGreaterThan(1000);
});
