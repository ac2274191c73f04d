/*
 * Shows one level of the file manager as a single scrolling list: the files are its rows, while
 * chips, toolbar, breadcrumbs, uploads and folders form its header. useFileManager takes the
 * folder, chip and search text and supplies the rows, paging and load state; useFileChanges and
 * useSectionUpload supply the actions and their banners. Presses either navigate or set the one
 * `dialog` state, which FileDialogs renders, so at most one dialog is open. In the trash, a press
 * on a file or folder opens its actions instead of the item itself.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { RefreshControl } from '@/core/device/refresh-control';
import { useDebounce } from '@/core/query/use-debounce';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { useTabBarScrollHandler } from '@/corvane/kit/ui/tab-bar-chrome';
import { StatusBanner } from '@/corvane/records/files/status-banner';
import { UploadRows } from '@/corvane/records/files/upload-rows';
import { useSectionUpload } from '@/corvane/records/files/use-section-upload';

import { BreadcrumbBar } from './breadcrumb-bar';
import { chipOf, CHIPS, type Chip } from './chips';
import { resolveFileUrl } from './file-address';
import { FileDialogs, type OpenDialog } from './file-dialogs';
import { previewKind } from './file-kinds';
import { fileManagerService } from './file-manager-service';
import { FolderCard, GridFile, ListFile } from './file-tiles';
import { FileToolbar, type Layout } from './file-toolbar';
import { toArray, type ManagedFile, type ManagedFolder } from './managed-files';
import { Paginator } from './paginator';
import { useFileChanges } from './use-file-changes';
import { useFileManager } from './use-file-manager';

type Props = {
  /** Id of the folder to show. Omit for the top level. */
  folderId?: number | null;
  /**
   * Used only as the starting state: a new value on a mounted screen doesn't change the selected
   * chip.
   */
  initialChip?: Chip;
};

/** The filter chips whose lists can't be searched. */
const NOT_SEARCHED = ['recent', 'starred', 'trash'];

export function FileManagerScreen({ folderId, initialChip = 'all' }: Props) {
  const router = useRouter();
  // An id of 0 or undefined becomes null, so that the code below has a single value for the top
  // level.
  const folder = folderId || null;
  const [chip, setChip] = useState(initialChip);
  const [layout, setLayout] = useState<Layout>('grid');
  const [search, setSearch] = useState('');
  const [dialog, setDialog] = useState<OpenDialog | null>(null);
  const isTrash = chip === 'trash';
  // The field shows `search` as typed, while the request takes the debounced text. It is trimmed,
  // so spaces alone count as no search.
  const sought = useDebounce(search).trim();
  // The search text goes to useFileManager whatever the chip is. This flag only keeps the message
  // for an empty list from blaming the search under chips that ignore it.
  const isSearched = !NOT_SEARCHED.includes(chip);
  // The trash is a view of its own, not a filter, so its chip is sent as the view and the filter
  // falls back to 'all'.
  const manager = useFileManager({
    currentFolder: folder,
    view: isTrash ? 'trash' : 'files',
    filter: isTrash ? 'all' : chip,
    search: sought,
  });
  const changes = useFileChanges(folder);
  const upload = useSectionUpload(
    {
      owner: folder ? `folder ${folder}` : 'the firm',
      endpoint: 'admin/files-manager',
      fields: folder ? { folder_id: folder } : {},
      // At the top level `folder_id` is null, which listFiles drops from the query.
      readFiles: async () => toArray(await fileManagerService.listFiles({ folder_id: folder })),
      single: true,
    },
    manager.files,
  );
  // Only one banner is displayed: one from a change hides one from an upload.
  const banner = changes.banner ?? upload.banner;
  const onScroll = useTabBarScrollHandler();

  const { files, folders, breadcrumbs, loaded, error } = manager;

  // An id of 0 leads to the top level. Folder cards push, so that going back returns to the
  // parent; breadcrumbs replace the current screen, so that jumping upwards doesn't pile up
  // history.
  const openFolder = (id: number, how: 'push' | 'replace') =>
    router[how](
      id ? { pathname: '/files/[folderId]', params: { folderId: String(id) } } : '/files',
    );
  // A chip chosen inside a folder also leaves that folder: the top-level route replaces it and
  // gets the chip as a parameter, which FilesScreen turns into `initialChip`. At the top level the
  // state change is enough.
  const choose = (key: string) => {
    setChip(chipOf(key));
    if (folder) router.replace({ pathname: '/files', params: { chip: key } });
  };
  // The breadcrumbs are needed because the address of a file in a folder contains the folder's
  // name. If no address can be built, a banner says so and the screen stays.
  const preview = (file: ManagedFile) => {
    const url = resolveFileUrl(file, breadcrumbs);
    if (!url) return changes.tell({ kind: 'err', text: 'Preview unavailable for this file.' });
    const { name, mime_type } = file;
    const params = { url, name, mime: mime_type ?? '', kind: previewKind(file) };
    router.push({ pathname: '/preview', params });
  };

  // Built as an element for the list's header, so that it scrolls with the files. The retry line
  // is for errors after a successful load, when there is content to keep; before that, NoFiles
  // shows the error.
  const head = (
    <View>
      <FilterChips items={CHIPS} activeKey={chip} onSelect={choose} scroll />
      <FileToolbar
        search={search}
        onSearch={setSearch}
        layout={layout}
        onLayout={setLayout}
        isTrash={isTrash}
        uploading={upload.uploading}
        onEmptyTrash={changes.emptyTrash}
        onNewFolder={() => setDialog({ kind: 'newFolder' })}
        onUpload={() => setDialog({ kind: 'upload' })}
      />
      {!isTrash && (folder !== null || breadcrumbs.length > 0) && (
        <BreadcrumbBar breadcrumbs={breadcrumbs} onOpen={(id) => openFolder(id, 'replace')} />
      )}
      {banner && <StatusBanner {...banner} />}
      {!isTrash && <UploadRows uploads={upload.uploads} onForget={upload.forget} />}
      {loaded && error !== null && <RetryLine message={error} onRetry={manager.reload} />}
      {folders.length > 0 && (
        <>
          <Text style={styles.section}>Folders</Text>
          <Folders
            folders={folders}
            isTrash={isTrash}
            isChanging={(one) => changes.isChanging('folder', one)}
            onOpen={(id) => openFolder(Number(id), 'push')}
            onMore={(id) => setDialog({ kind: 'item', item: 'folder', id })}
          />
          {files.length > 0 && <Text style={styles.section}>Files</Text>}
        </>
      )}
    </View>
  );

  // The `key` remounts the list when the layout changes, because FlatList can't change
  // `numColumns` while mounted.
  return (
    <View style={styles.screen}>
      <Animated.FlatList
        key={layout}
        data={files}
        numColumns={layout === 'grid' ? 2 : 1}
        keyExtractor={(file) => String(file.id)}
        renderItem={({ item: file }) => {
          const showMore = () => setDialog({ kind: 'item', item: 'file', id: file.id });
          // Props shared by both layouts. A file in the trash has no preview on press: it opens
          // the same actions as `onMore`.
          const tile = {
            file,
            busy: changes.isChanging('file', file),
            onPress: isTrash ? showMore : () => preview(file),
            onMore: showMore,
          };
          // A list row gets no address, since only GridFile draws a thumbnail.
          if (layout === 'list') return <ListFile {...tile} />;
          return (
            <View style={styles.cell}>
              <GridFile {...tile} address={resolveFileUrl(file, breadcrumbs)} />
            </View>
          );
        }}
        columnWrapperStyle={layout === 'grid' && styles.gridRow}
        onScroll={onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            {...refreshLook}
            refreshing={manager.refreshing}
            onRefresh={manager.reload}
          />
        }
        ListHeaderComponent={head}
        ListEmptyComponent={
          <NoFiles manager={manager} isTrash={isTrash} sought={isSearched ? sought : ''} />
        }
        ListFooterComponent={
          <Paginator
            page={manager.currentPage}
            lastPage={manager.lastPage}
            total={manager.totalFiles}
            onChange={manager.setPage}
          />
        }
      />
      <FileDialogs
        dialog={dialog}
        onDialog={setDialog}
        files={files}
        folders={folders}
        isTrash={isTrash}
        folder={folder}
        changes={changes}
        onPreview={preview}
        onUpload={upload.handlePick}
      />
    </View>
  );
}

type FoldersProps = {
  folders: ManagedFolder[];
  isTrash: boolean;
  isChanging: (folder: ManagedFolder) => boolean;
  onOpen: (id: ManagedFolder['id']) => void;
  onMore: (id: ManagedFolder['id']) => void;
};

/**
 * Folders are rendered all at once in the list's header, so they aren't virtualized as the files
 * are.
 */
const Folders = ({ folders, isTrash, isChanging, onOpen, onMore }: FoldersProps) =>
  folders.map((folder) => (
    <FolderCard
      key={folder.id}
      folder={folder}
      isTrash={isTrash}
      busy={isChanging(folder)}
      onPress={() => (isTrash ? onMore : onOpen)(folder.id)}
      onMore={() => onMore(folder.id)}
    />
  ));

type NoFilesProps = {
  manager: ReturnType<typeof useFileManager>;
  isTrash: boolean;
  /**
   * The search text to quote, or an empty string if the chip isn't searched.
   */
  sought: string;
};

/**
 * Replaces an empty list of files: with a loading indicator, an error, or a message that there are
 * none.
 */
function NoFiles({ manager, isTrash, sought }: NoFilesProps) {
  // The order of these checks matters: a running load hides an old error, and a search without
  // matches is reported even when folders are listed above.
  if (manager.loading) return <Loading label="Loading files" />;
  if (!manager.loaded) return <ErrorView message={manager.error ?? ''} onRetry={manager.reload} />;
  if (sought) return <Empty label={`No files match “${sought}”`} icon="search" />;
  // The header already lists folders, so a message that there is nothing would mislead.
  if (manager.folders.length > 0) return null;
  return isTrash ? (
    <Empty label="Trash is empty" icon="trash-outline" />
  ) : (
    <Empty label="No files yet" icon="folder-open-outline" />
  );
}

/**
 * `flexGrow` lets the content fill the screen when there are few rows or none. `gridRow` leaves
 * out the padding that each cell adds, so tiles start at (lg - xs) + xs = lg from the edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: tabBarSpace },
  section: {
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.lg,
    fontFamily: fonts.semibold,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
  gridRow: { paddingHorizontal: spacing.lg - spacing.xs },
  // A tile takes half of the row's width, even if it is the only one in the last row.
  cell: { width: '50%', padding: spacing.xs },
});
