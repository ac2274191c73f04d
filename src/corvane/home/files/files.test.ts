/*
 * Checks the file manager's helpers directly on small partial records, without rendering or
 * requests: reading server rows, kinds and filters, size and date texts, and file addresses.
 */
import { API_ROOT } from '@/core/api/roots';
import { normalizeFile, toArray } from '@/corvane/home/files/managed-files';
import type { FileEntry } from '@/corvane/records/files/file-records';
import { formatDate, formatFileSize } from '@/corvane/records/files/file-texts';

import { resolveFileUrl } from './file-address';
import { fileIcon, getFileType, matchesFilter, previewKind } from './file-kinds';

const STORE = `${API_ROOT}/storage/assets/files`;

// An empty name is passed over for the next one, but an `is_starred` of 0 counts as an answer and
// wins over `starred`.
test('reads the server’s names for the same thing, the first that says something', () => {
  expect(normalizeFile({ name: '', original_name: 'a.pdf', is_starred: 0, starred: true })).toEqual(
    expect.objectContaining({ name: 'a.pdf', starred: false, size: 0, url: null }),
  );
  expect(normalizeFile({ id: 7, name_file: 'b', mime_type: 'image/png', path: '/b' })).toEqual(
    expect.objectContaining({ id: 7, name: 'b', file_type: 'image', url: '/b' }),
  );
});

// Null rows are dropped, and `folders` is read when `data` is null. Rows nested two levels deep
// aren't found.
test.each([
  [[{ id: 1 }], 1],
  [{ data: null, folders: [{ id: 1 }, null] }, 1],
  [{ data: { data: [{ id: 1 }] } }, 0],
  ['odd', 0],
])('the rows of %j', (body, rows) => expect(toArray(body)).toHaveLength(rows));

// Only the text after the last dot counts, in lower case. The stored type is compared as it is, so
// "PNG" matches nothing.
test.each<[FileEntry, kind: string, preview: string, icon: string]>([
  [{ name: 'Report.Final.PDF' }, 'pdf', 'file', 'document-text-outline'],
  [{ name: 'scan', file_type: 'PNG' }, 'other', 'file', 'document-outline'],
  [{ name: 'photo.jpg' }, 'image', 'image', 'image-outline'],
  [{ name: 'booth', mime_type: 'model/gltf-binary' }, 'model', 'model', 'cube-outline'],
  [{ name: 'song.mp3' }, 'audio', 'file', 'musical-notes-outline'],
])('%j is of the kind %s', (file, kind, preview, icon) => {
  expect([getFileType(file), previewKind(file), fileIcon(file)]).toEqual([kind, preview, icon]);
});

test('a chip goes by the media type and the stored type, not by the name', () => {
  expect(matchesFilter({ name: 'photo.jpg' }, 'image')).toBe(false);
  expect(matchesFilter({ type_file: 'jpg' }, 'image')).toBe(true);
  expect(matchesFilter({ mime_type: 'application/pdf' }, 'document')).toBe(true);
  // Only images, videos and documents have a filter, so audio never matches.
  expect(matchesFilter({ mime_type: 'audio/mpeg' }, 'audio')).toBe(false);
});

// Units change at powers of 1024: 1023 stays in bytes, and 1536 / 1024 = 1.5. Text that isn't a
// number counts as 0.
test.each([
  ['no number', '0 B'],
  [1023, '1023 B'],
  ['1536', '1.5 KB'],
  [1024 ** 2, '1.0 MB'],
  [1024 ** 3, '1.00 GB'],
])('%s bytes are %s', (size, text) => expect(formatFileSize(size)).toBe(text));

// A time in the future reads as now. Units round down: 3599 seconds are 59 minutes, and 169 hours
// are 7 days.
test.each([
  [-30, 'Just now'],
  [59, 'Just now'],
  [60 * 60 - 1, '59m ago'],
  [25 * 60 * 60, 'Yesterday'],
  [(7 * 24 + 1) * 60 * 60, '7d ago'],
])('%i seconds ago is "%s"', (seconds, text) => {
  expect(formatDate(Date.now() - seconds * 1000)).toBe(text);
});

// A full `url` wins and is left unchanged. Otherwise a slash in a name is escaped, so that it
// can't add a path level, and a folder that is unknown or named ".." gives no address.
test.each<[FileEntry, folder: string | null, address: string | null]>([
  [{ url: 'https://example.com/a b.pdf', name_strong: 'x' }, null, 'https://example.com/a b.pdf'],
  [{ name_strong: 'a b.pdf', folder_id: 0 }, null, `${STORE}/uploads/a b.pdf`],
  [{ name_strong: 'x.pdf', folder_id: 3 }, 'Job #4', `${STORE}/folder_manager/Job %234/x.pdf`],
  [{ name_strong: '../x', folder_id: 3 }, 'a/b', `${STORE}/folder_manager/a%2Fb/..%2Fx`],
  [{ name_strong: 'x.pdf', folder_id: 3 }, '..', null],
  [{ name_strong: 'x.pdf', folder_id: 3 }, null, null],
  [{}, null, null],
])('%j in the folder %s is at %s', (file, folder, address) => {
  expect(resolveFileUrl(file, folder === null ? [] : [{ id: 3, name: folder }])).toBe(address);
});
