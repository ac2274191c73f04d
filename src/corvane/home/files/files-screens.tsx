import { useLocalSearchParams } from '@/corvane/kit/navigation/router';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { chipOf } from './chips';
import { FileManagerScreen } from './file-manager-screen';

/** The top level of the firm's files. A chip that was chosen in a folder comes with the address. */
export function FilesScreen() {
  const { chip } = useLocalSearchParams<{ chip?: string }>();
  return (
    <Screen>
      <ScreenHeader title="Files" fallbackHref="/" />
      <FileManagerScreen initialChip={chipOf(chip)} />
    </Screen>
  );
}

export function FolderScreen() {
  const { folderId } = useLocalSearchParams<{ folderId: string }>();
  return (
    <Screen>
      <ScreenHeader title="Folder" fallbackHref="/files" />
      <FileManagerScreen folderId={Number(folderId)} />
    </Screen>
  );
}
