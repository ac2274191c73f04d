import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { useFetched } from '@/corvane/kit/data/use-fetched';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { text } from '@/corvane/kit/ui/styles';

import { fileManagerService } from './file-manager-service';
import { normalizeFolder, toArray } from './managed-files';

type Choice = {
  /** Id of the open folder, which can't be chosen as the target. */
  currentFolderId?: number | null;
  /** Called with the id of the chosen folder. Null is the top level. */
  onSelect: (folder: number | null) => void;
};
type Props = Choice & { visible: boolean; onClose: () => void };

/** A sheet for choosing the folder to which a file is moved. */
export function FolderPickerModal({ visible, onClose, ...choice }: Props) {
  return (
    <ActionSheet visible={visible} title="Move to folder" maxHeight={0.7} onClose={onClose}>
      <Folders {...choice} />
    </ActionSheet>
  );
}

const readFolders = async () =>
  toArray(await fileManagerService.listFolders()).map(normalizeFolder);

/**
 * The sheet's content. It is only mounted while the sheet is open, so it starts fresh each time.
 */
function Folders({ currentFolderId, onSelect }: Choice) {
  const {
    data: folders,
    waiting,
    error,
    refetch,
  } = useFetched(['folders to move to'], readFolders, 'Could not load the folders.');

  if (waiting) return <ActivityIndicator color={colors.brand} style={styles.waiting} />;
  return (
    <>
      <ActionRow icon="home-outline" label="Root (top level)" onPress={() => onSelect(null)} />
      {folders?.map(({ id, name }) => {
        const here = Number(id) === currentFolderId;
        return (
          <ActionRow
            key={id}
            icon="folder-outline"
            label={name}
            disabled={here}
            onPress={() => onSelect(Number(id))}
          >
            {here && <Text style={text.muted}>here</Text>}
          </ActionRow>
        );
      })}
      {error !== null && (
        <View style={styles.failed}>
          <RetryLine message={error} onRetry={() => refetch()} />
        </View>
      )}
      {folders?.length === 0 && <Text style={[text.muted, styles.none]}>No folders yet.</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  waiting: { paddingVertical: spacing.xl },
  failed: { paddingHorizontal: spacing.sm },
  none: { padding: spacing.lg, textAlign: 'center' },
});
