/*
 * Shows what belongs to an opened scan and lets the user add a file to it. It keeps no state: the
 * detail, the upload flag and the action for adding come in as props. Pressing a file's row tries
 * to open its URL, with an alert if that doesn't succeed.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { openInApp } from '@/core/device/links';
import { PhotoGrid } from '@/corvane/customers/photo-grid';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { FloorPlan2D } from './floor-plan-2d';
import type { DesignerFile } from './scan';
import { formatFileSize } from './scan-texts';
import type { ShownDetail } from './use-scan-detail';

type Props = { detail: ShownDetail | null; uploading: boolean; onAddFile: () => void };

/** The floor plan, photos and designer files of a scan, with a button to add a file. */
export function ScanDetailView({ detail, uploading, onAddFile }: Props) {
  // Until there is a detail, the spinner stands in for everything, including the button for adding
  // a file.
  if (!detail) return <ActivityIndicator size="small" color={colors.text} />;
  // `plan` needs no check here, as `FloorPlan2D` draws nothing for a plan that is missing or has
  // no walls. The two lists must be arrays, because their lengths are read directly.
  const { plan, photos, files } = detail;
  return (
    <View style={styles.detail}>
      <FloorPlan2D plan={plan} />
      {photos.length > 0 && <PhotoGrid photos={photos} cell={styles.photo} />}
      {files.map((file) => (
        <FileRow key={file.id} file={file} />
      ))}
      {!photos.length && !files.length && (
        <Text style={text.muted}>No photos or designer files yet.</Text>
      )}
      <Button
        title={uploading ? 'Uploading…' : 'Add file'}
        icon="add"
        kind="secondary"
        busy={uploading}
        onPress={onAddFile}
      />
    </View>
  );
}

function FileRow({ file: { id, name, url, size } }: { file: DesignerFile }) {
  // Null for a size of 0 as well as for an unknown one, and the row then shows no size.
  const length = formatFileSize(size);
  // Takes the address as a parameter because `url` may be missing, and only the check in the press
  // handler narrows it to a string.
  const open = async (address: string) => {
    if (!(await openInApp(address))) showAlert('Could not open', 'This file can’t be opened.');
  };
  return (
    <Pressable
      role={url ? 'button' : undefined}
      disabled={!url}
      style={({ pressed }) => [styles.file, pressed && uiStyles.pressed]}
      onPress={() => url && void open(url)}
    >
      <Icon name="document" size={18} color={colors.textSecondary} />
      <Text style={[text.body, styles.name]} numberOfLines={1}>
        {name || `File #${id}`}
      </Text>
      {length && <Text style={text.small}>{length}</Text>}
    </Pressable>
  );
}

/**
 * `name` takes up the spare width, which pushes the size to the right edge of the row.
 */
const styles = StyleSheet.create({
  detail: { gap: spacing.md },
  photo: { width: 72, height: 72, borderRadius: radius.sm },
  file: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 40 },
  name: { flex: 1 },
});
