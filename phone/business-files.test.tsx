/*
 * Opens the firm's files in the app as rendered by Jest, reads one document and uploads a photo,
 * then checks the server's data for the result.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openBusiness, tap } from './open-app';
import { choose } from './pickers';

// The libraries for the app's web pages are only written by a build.
jest.mock('@/core/device/page-library', () => ({ readPageLibrary: async () => '<!---->' }));

test('a document of the firm is drawn on the phone, and a photo goes into its folder', async () => {
  const { world } = await openBusiness('dana@example.com', '/business/files');
  await tap('Care instructions.pdf');
  const html = await waitFor(
    () => screen.getByLabelText('PDF').findByType('WebView' as any).props.source.html,
  );
  // The six bytes of '%PDF-1' fill two whole groups of three, so their base64 has no padding and
  // is also how the encoded document begins.
  expect(html).toContain(Buffer.from('%PDF-1').toString('base64'));
  await tap('Go back');

  await tap('Showroom');
  choose('new-booth.heic', 'image/heic');
  await tap('Upload');
  await tap('Photo Library');
  await waitFor(() => expect(screen.getByText('File uploaded.')).toBeOnTheScreen());
  const folder = world.files.folders.find(({ name }) => name === 'Showroom')!;
  // The HEIC photo has to arrive as a JPEG, renamed to match, in the folder that was open.
  expect(world.files.files.at(-1)).toMatchObject({
    name_file: 'new-booth.jpg',
    folder_id: folder.id,
  });
});
