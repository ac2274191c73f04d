/*
 * Tests how a record's files are classified, listed, opened and uploaded. The first tests call the
 * classifying functions directly, and the later ones render the section in a test app with a
 * mocked photo picker. The upload test runs through a refusal, a failure, a success and a failed
 * request whose files were stored all the same, and records each request to compare them at the
 * end.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';
import { colors } from '@/corvane/kit/theme/tokens';

import type { FileEntry } from './file-records';
import { FilesSection } from './files-section';
import { extensionOf, isViewableModel, kindFor, sourceColor } from './section-kinds';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the name starts with "mock". The value is read at each permission request, so a test can
 * switch it midway.
 */
let mockGranted = true;
jest.mock('expo-image-picker', () => ({
  requestMediaLibraryPermissionsAsync: async () => ({ granted: mockGranted }),
  launchImageLibraryAsync: async () => ({
    assets: [
      { uri: 'file:///a', fileName: 'a.png', mimeType: 'image/png' },
      { uri: 'file:///b', fileName: 'b.mp4', type: 'video' },
    ],
  }),
}));

// In the first row the image extension wins over the PDF type, because `kindFor` tests for images
// first.
test.each<[FileEntry, kind: string, extension: string]>([
  [{ name: 'plan.png', mime_type: 'application/pdf' }, 'image', 'png'],
  [{ name: 'plan.png', file_type: '.PDF' }, 'pdf', 'pdf'],
  // A stored type of up to five letters counts as the extension, even if it is a word such as "video".
  [{ name: 'film.mp4', file_type: 'video' }, 'document', 'video'],
  [{ name: 'film.mp4', file_type: 'recording' }, 'video', 'mp4'],
  [{ name: 'booth.obj' }, '3d', 'obj'],
  [{ name: '', name_file: 'booth.glb' }, 'document', ''],
  [{ name_file: 'no ending.' }, 'document', ''],
])('%j is of the kind %s', (file, kind, extension) => {
  expect([kindFor(file), extensionOf(file)]).toEqual([kind, extension]);
});

test('only some models can be seen turning, and only the known sources have a colour', () => {
  expect(isViewableModel({ name: 'a.glb' })).toBe(true);
  // An OBJ file counts as a 3D model, but isn't among the extensions that can be displayed.
  expect(isViewableModel({ name: 'a.obj' })).toBe(false);
  expect(sourceColor({ source: 'receipt' })).toBe('#3b82f6');
  // Sources are matched with their exact case, so "Receipt" falls back to the muted colour.
  expect(sourceColor({ source: 'Receipt' })).toBe(colors.textMuted);
});

test('files are shown by kind, and one opens in the preview', async () => {
  const files = [
    { id: 1, name: 'Table.jpg', url: 'https://example.com/table.jpg' },
    { id: 2, mime_type: 'text/plain' },
    { id: 3, mime_type: 'text/plain', url: 'https://example.com/a' },
  ];
  const app = await renderScreen(<FilesSection files={files} />);
  expect(screen.queryByText('Upload')).toBeNull();
  expect(screen.getByRole('button', { name: 'Open File 3' })).toBeEnabled();
  fireEvent.press(screen.getByRole('tab', { name: '3D' }));
  expect(screen.getByText('No files in this category.')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('tab', { name: 'Docs' }));
  // Names are numbered within the filtered list: the file with id 2 was "File 2" under "All" and
  // is "File 1" here. It is disabled because it has no URL.
  expect(screen.getByRole('button', { name: 'Open File 1' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Open File 2' })).toBeEnabled();

  fireEvent.press(screen.getByRole('tab', { name: 'Media' }));
  fireEvent.press(screen.getByRole('button', { name: 'Open Table.jpg' }));
  await pass(50);
  // The section itself pushes "/preview"; the app's router places it under "/business".
  expect(app.getPathname()).toBe('/business/preview');
  expect(app.getSearchParams()).toMatchObject({ name: 'Table.jpg', mime: '', kind: 'image' });
});

test('what was chosen goes out in one request, and a failure is told until the next try', async () => {
  const sent: [string, unknown][][] = [];
  let listed: FileEntry[] = [];
  await renderScreen(
    <FilesSection
      files={[]}
      upload={{
        owner: 'contact 9',
        endpoint: 'admin/files',
        fields: { linkable_type: 'person', linkable_id: 9 },
        readFiles: async () => listed,
      }}
    />,
    {
      answers: {
        'admin/files': ({ data }) => {
          // Recorded before the answer is chosen, so failed requests count too. Only the second
          // request succeeds.
          sent.push([...data.entries()]);
          return sent.length === 2 ? {} : 500;
        },
      },
    },
  );
  const upload = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Upload a file' }));
    await pass();
    fireEvent.press(screen.getByRole('button', { name: 'Photo Library' }));
    await pass(50);
  };
  expect(screen.getByText('No documents yet.')).toBeOnTheScreen();

  // A refusal ends the upload before any request, so it adds nothing to `sent`.
  mockGranted = false;
  await upload();
  expect(screen.getByText('Photo library access is required to upload.')).toBeOnTheScreen();
  mockGranted = true;
  await upload();
  // The server answered 500 and `readFiles` still lists nothing, so this attempt is told as
  // failed.
  await pass(10_000);
  expect(screen.getByText('Upload failed. Please try again.')).toBeOnTheScreen();
  await upload();
  expect(screen.getByText('File uploaded.')).toBeOnTheScreen();
  await pass(2500);
  expect(screen.queryByText('File uploaded.')).toBeNull();

  // The upload request fails, although the server has stored the files.
  const created_at = new Date().toISOString();
  // These entries carry the names of the two picked files and the current time.
  listed = ['a.png', 'b.mp4'].map((name_file, i) => ({ id: 7 + i, name_file, created_at }));
  await upload();
  expect(screen.getByText('File uploaded.')).toBeOnTheScreen();
  // One request each for the failure, the success and the failure with stored files.
  expect(sent).toHaveLength(3);

  // Both files travel in the same request, ahead of the fields that link them to the record.
  expect(sent[1]!.map(([field]) => field)).toEqual([
    'file[]',
    'file[]',
    'linkable_type',
    'linkable_id',
  ]);
});
