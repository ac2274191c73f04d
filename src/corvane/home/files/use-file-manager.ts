import { useEffect, useEffectEvent, useState } from 'react';

import { isRecord, recordsOf, type Fields } from '@/core/api/answers';
import { errorMessage } from '@/core/api/errors';
import { getWorkstationId, useActiveWorkstation } from '@/core/spaces/active-workstation';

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
  /** The folder to show; none, or 0, is the top level. */
  currentFolder?: number | null;
  view: 'files' | 'trash';
  filter: FileFilter;
  search: string;
};

type Listing = {
  files: ManagedFile[];
  folders: ManagedFolder[];
  breadcrumbs: Breadcrumb[];
  lastPage: number;
  totalFiles: number;
};

const PER_PAGE = 50;
const RECENT = 20;
const NOTHING: Listing = { files: [], folders: [], breadcrumbs: [], lastPage: 1, totalFiles: 0 };

/** How a load shows: in place of the lists, by the spinner of a pulled list, or not at all. */
type Manner = 'full' | 'pulled' | 'quiet';

/** What the file manager lists for a selection. The answer to the newest question wins. */
export function useFileManager(selection: FileSelection) {
  const { currentFolder, view, filter, search } = selection;
  const workstation = useActiveWorkstation();
  const selected = JSON.stringify([view, filter, currentFolder || null, search, workstation]);
  const [page, setPage] = useState({ selected, number: 1 });
  const [again, setAgain] = useState({ times: 0, manner: 'full' as Manner });
  const [state, setState] = useState({
    run: '',
    times: 0,
    listing: NOTHING,
    loading: true,
    refreshing: false,
    error: null as string | null,
    /** Whether the lists stay if this load fails, and why the last such load did. */
    keepsLists: false,
    outdated: null as string | null,
  });

  // A new selection begins with its first page at once, so that it loads only once.
  const currentPage = page.selected === selected ? page.number : 1;
  const run = `${selected} ${currentPage} ${again.times}`;
  if (state.run !== run) {
    const manner = state.times === again.times ? 'full' : again.manner;
    setState({
      ...state,
      run,
      times: again.times,
      loading: state.loading || manner === 'full',
      refreshing: manner === 'pulled',
      error: manner === 'quiet' ? state.error : null,
      keepsLists: manner === 'quiet' && !state.loading && state.error === null,
      outdated: null,
    });
  }

  const read = useEffectEvent(() => readListing(selection, currentPage));
  useEffect(() => {
    let superseded = false;
    const end = (outcome: { listing: Listing } | { failed: string }) => {
      if (superseded) return;
      // The last page may have gone with what stood on it.
      if ('listing' in outcome && outcome.listing.lastPage < currentPage) {
        return setPage({ selected, number: outcome.listing.lastPage });
      }
      setState(({ error, ...now }) => {
        const ended = { ...now, error: null, loading: false, refreshing: false };
        if ('listing' in outcome) return { ...ended, ...outcome };
        const { failed } = outcome;
        return now.keepsLists ? { ...ended, outdated: failed } : { ...ended, error: failed };
      });
    };
    read().then(
      (listing) => end({ listing }),
      (failure) => end({ failed: errorMessage(failure, 'Failed to load files') }),
    );
    return () => {
      superseded = true;
    };
  }, [run, selected, currentPage]);

  const loadAgain = (manner: Manner) => setAgain(({ times }) => ({ times: times + 1, manner }));
  const { listing, loading, refreshing, error, outdated } = state;
  return {
    ...listing,
    loading,
    refreshing,
    error,
    outdated,
    currentPage,
    perPage: PER_PAGE,
    setPage: (number: number) => setPage({ selected, number }),
    reload: () => loadAgain('full'),
    refresh: () => loadAgain('pulled'),
    /** For lists that may have changed while another screen lay over them. */
    refreshQuietly: () => loadAgain('quiet'),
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
    breadcrumbs: view === 'files' && currentFolder ? await readBreadcrumbs(currentFolder) : [],
    lastPage: Number(filesBody?.last_page) || 1,
    totalFiles: Number(filesBody?.total ?? files.length),
  };
}

const onePage = (rows: Fields[]): Listing => ({
  ...NOTHING,
  files: rows.map(normalizeFile),
  totalFiles: rows.length,
});

/** The way to a folder. The lists can do without it. */
async function readBreadcrumbs(folder: number): Promise<Breadcrumb[]> {
  try {
    const body = await fileManagerService.getFolder(folder);
    return recordsOf(body?.breadcrumbs ?? body?.data?.breadcrumbs);
  } catch {
    return [];
  }
}
