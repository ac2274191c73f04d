/*
 * Creates a quote with a photo, shares its PDF, and checks that the file is readable during
 * sharing and deleted afterwards, even if sharing fails.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Directory, File, Paths } from 'expo-file-system';
import * as Sharing from 'expo-sharing';

import { openApp, tap } from './open-app';
import { choose } from './pickers';

jest.mock('expo-sharing');

test('a quote’s PDF is a file only while it is being shared', async () => {
  const server = await openApp('marta@example.com', '/cotizar');
  server.answer('/velmora/estimado-ia/partidas/pdf', { data: { pdf: btoa('%PDF-1.4') } });
  fireEvent.changeText(await screen.findByLabelText('Descripción 1'), 'Retapizar una silla');
  choose('silla.png');
  await tap('Agregar fotos a partida 1');
  await tap('Crear estimado');
  fireEvent.changeText(await screen.findByLabelText('Nombre del cliente'), 'Ana');
  await tap('Ver PDF');

  const shared: string[] = [];
  jest.mocked(Sharing.isAvailableAsync).mockResolvedValue(true);
  // Reads the file at the moment of sharing, where `%PDF-1.4` is cut to `%PDF-`, and then fails,
  // so that the cleanup is tested on the error path.
  jest.mocked(Sharing.shareAsync).mockImplementation(async (uri) => {
    shared.push(new File(uri).textSync().slice(0, 5));
    throw new Error('No app takes it');
  });
  await tap('Compartir');
  await screen.findByText('No se pudo compartir');
  expect(shared).toEqual(['%PDF-']);
  // Waits, since the file may be deleted after the message appears.
  await waitFor(() => expect(new Directory(Paths.cache, 'fetched').list()).toEqual([]));
});
