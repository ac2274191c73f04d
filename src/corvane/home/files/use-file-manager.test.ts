/*
 * Tests `useFileManager` against faked answers of the file API. `answerFiles` sets up the server
 * and `show` renders the hook, whose filter and search text can then be changed with `rerender`.
 * The tests cover filtering, paging, answers in the wrong order and a failed reload.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerWith } from '@/core/api/testing';

import { useFileManager, type FileFilter } from './use-file-manager';

type Asked = { url?: string; params?: Record<string, unknown> };
let asked: Asked[];

/** Answers requests for files with the given function, and records them. There are no folders. */
function answerFiles(files: (request: Asked) => unknown) {
  asked = [];
  answerWith((request) => {
    // Folder requests are answered here and not recorded, so `asked` holds only the requests for
    // files.
    if (request.url === 'admin/folder-manager') return [];
    asked.push(request);
    return files(request);
  });
}

const show = (initialProps: { filter: FileFilter; search?: string }) =>
  renderHook(
    ({ filter, search = '' }: typeof initialProps) =>
      useFileManager({ view: 'files', filter, search }),
    { initialProps },
  );

test('a chip thins out the page, and a new selection begins with its first page', async () => {
  const rows = [
    { id: 1, type_file: 'png' },
    { id: 2, type_file: 'pdf' },
  ];
  // The starred list comes as a bare array and the normal one as an object with paging fields, so
  // both response forms are exercised.
  answerFiles(({ url }) =>
    url === 'admin/files-manager/starred' ? [{ id: 3 }] : { data: rows, last_page: 4, total: 180 },
  );
  const { result, rerender } = show({ filter: 'images' });
  await waitFor(() => expect(result.current.loading).toBe(false));
  // The chip filters only the loaded page. The PDF is dropped, but the total of 180 and the 4
  // pages are still the server's numbers.
  expect(result.current).toMatchObject({ files: [{ id: 1 }], lastPage: 4, totalFiles: 180 });

  act(() => result.current.setPage(3));
  await waitFor(() => expect(result.current.loading).toBe(false));
  rerender({ filter: 'starred' });
  await waitFor(() => expect(result.current.files).toMatchObject([{ id: 3 }]));
  expect(result.current).toMatchObject({ currentPage: 1, lastPage: 1, totalFiles: 1 });
  // The list proves that no request for page 3 was made with the new filter, and that the starred
  // files are requested without a page.
  expect(asked.map(({ url, params }) => [url, params?.page])).toEqual([
    ['admin/files-manager', 1],
    ['admin/files-manager', 3],
    ['admin/files-manager/starred', undefined],
  ]);
});

test('an answer that was overtaken changes nothing, and a failure leaves the lists', async () => {
  // Each request stays open until the test calls its resolver, which lets the answers arrive in
  // any order.
  const answers: ((body: unknown) => void)[] = [];
  answerFiles(() => new Promise((resolve) => answers.push(resolve)));
  const { result, rerender } = show({ filter: 'all', search: 'a' });
  await waitFor(() => expect(answers).toHaveLength(1));
  rerender({ filter: 'all', search: 'b' });
  await waitFor(() => expect(answers).toHaveLength(2));
  // The second search is answered before the first. The late answer for "a" must not replace the
  // files of "b".
  await act(async () => answers[1]!([{ id: 'b' }]));
  await act(async () => answers[0]!([{ id: 'a' }]));
  await waitFor(() =>
    expect(result.current).toMatchObject({ files: [{ id: 'b' }], loading: false }),
  );

  act(() => result.current.reload());
  await waitFor(() => expect(answers).toHaveLength(3));
  // A number as the answer stands for a failure with that HTTP status. The error appears, and the
  // files loaded before stay.
  await act(async () => answers[2]!(500));
  await waitFor(() => expect(result.current.error).toBe('Failed to load files'));
  expect(result.current.files).toEqual([expect.objectContaining({ id: 'b' })]);
});
