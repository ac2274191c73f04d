import { useState } from 'react';

import { isRecord, recordsOf, type Fields } from '@/core/api/answers';
import { errorMessage } from '@/core/api/errors';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { useFetched } from '@/corvane/kit/data/use-fetched';

import { getFileTypeFilter, matchesFilter } from './file-kinds';
import { fileManagerService } from './file-manager-service';
import {
  normalizeFile,
  normalizeFolder,
  toArray,
  type Breadcrumb,
  type ManagedFile,
  type ManagedFolder,
} from './managed-files';

export type FileFilter = 'all' | 'images' | 'videos' | 'documents' | 'recent' | 'starred';

type FileSelection = {
  /** Id of the folder to show. Omit, or pass 0, for the top level. */
  currentFolder?: number | null;
  view: 'files' | 'trash';
  filter: FileFilter;
  search: string;
};

type Listing = {
  files: ManagedFile[];
  folders: ManagedFolder[];
  lastPage: number;
  totalFiles: number;
};

const PER_PAGE = 50;
const RECENT = 20;
const NOTHING: Listing = { files: [], folders: [], lastPage: 1, totalFiles: 0 };

/** Loads the files and folders for a combination of folder, view, filter and search text. */
export function useFileManager(selection: FileSelection) {
  const { currentFolder, view, filter, search } = selection;
  const folder = (view === 'files' && currentFolder) || null;
  const selected = JSON.stringify([view, filter, folder, search]);
  const [page, setPage] = useState({ selected, number: 1 });
  // After a change of folder, filter or search, use page 1 at once. Otherwise the old page number
  // would be requested first.
  const currentPage = page.selected === selected ? page.number : 1;

  const query = useFetched(
    ['files', selected, currentPage],
    () => readListing(selection, currentPage),
    (failure) => errorMessage(failure, 'Failed to load files'),
  );
  // No error is shown for the breadcrumbs: the listing works without them.
  const way = useFetched(['way to folder', folder], () => readBreadcrumbs(folder!), '', !!folder);

  const listing = query.data ?? NOTHING;
  const showPage = (number: number) => setPage({ selected, number });
  // Go back to the last page if the current one no longer exists, as after its files were deleted.
  if (query.data && listing.lastPage < currentPage) showPage(listing.lastPage);
  return {
    ...listing,
    breadcrumbs: way.data ?? [],
    loading: query.waiting,
    loaded: query.data !== null,
    refreshing: query.refreshing,
    error: query.error,
    reload: () => query.refetch(),
    currentPage,
    setPage: showPage,
  };
}

async function readListing(selection: FileSelection, page: number): Promise<Listing> {
  const { view, filter, search } = selection;
  const currentFolder = selection.currentFolder || undefined;
  const workstation_id = getWorkstationId() ?? undefined;

  if (view === 'files' && filter === 'recent') {
    const body = await fileManagerService.listRecentFiles({ limit: RECENT, workstation_id });
    return onePage(toArray(body).map((row) => (isRecord(row.file) ? row.file : row)));
  }
  if (view === 'files' && filter === 'starred') {
    return onePage(toArray(await fileManagerService.listStarredFiles(workstation_id)));
  }

  const paging = { workstation_id, page, per_page: PER_PAGE };
  const [filesBody, foldersBody] = await Promise.all(
    view === 'trash'
      ? [
          fileManagerService.listFiles({ trashed: 1, ...paging }),
          fileManagerService.listFolders({ trashed: 1, workstation_id }),
        ]
      : [
          fileManagerService.listFiles({ folder_id: currentFolder, search, ...paging }),
          fileManagerService.listFolders({ parent_id: currentFolder, workstation_id }),
        ],
  );
  const kind = getFileTypeFilter(filter);
  const files = toArray(filesBody)
    .map(normalizeFile)
    .filter((file) => !kind || matchesFilter(file, kind));
  return {
    files,
    folders: toArray(foldersBody).map(normalizeFolder),
    lastPage: Number(filesBody?.last_page) || 1,
    totalFiles: Number(filesBody?.total ?? files.length),
  };
}

const onePage = (rows: Fields[]): Listing => ({
  ...NOTHING,
  files: rows.map(normalizeFile),
  totalFiles: rows.length,
});

async function readBreadcrumbs(folder: number): Promise<Breadcrumb[]> {
  const body = await fileManagerService.getFolder(folder);
  return recordsOf(body?.breadcrumbs ?? body?.data?.breadcrumbs);
}
