/*
 * Wraps the file manager in two route screens, one for the top level and one for a folder, and
 * turns their route parameters into props.
 */
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { chipOf } from './chips';
import { FileManagerScreen } from './file-manager-screen';

/** The file manager at its top level. The route's `chip` parameter selects a filter chip. */
export function FilesScreen() {
  const { chip } = useRouteTexts();
  return (
    <Screen>
      <ScreenHeader title="Files" fallbackHref="/" />
      <FileManagerScreen initialChip={chipOf(chip)} />
    </Screen>
  );
}

export function FolderScreen() {
  const folder = useRouteId('folderId');
  // Without this check, FileManagerScreen would take a missing id for the top level and show its
  // files under the title "Folder".
  if (!folder) {
    return <NotFound title="Folder" message="Folder not found" fallbackHref="/files" />;
  }
  return (
    <Screen>
      <ScreenHeader title="Folder" fallbackHref="/files" />
      <FileManagerScreen folderId={folder} />
    </Screen>
  );
}
