/*
 * Draws the entries of the file manager: a file as a grid tile or a list row, and a folder as a
 * card. The components keep no state; the caller passes the handlers and the `busy` flag. While
 * busy, an item keeps its pressed look and is announced as busy, but it still accepts presses. A
 * long press leads to `onMore` in all three.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { counted } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { formatDate, formatFileSize } from '@/corvane/records/files/file-texts';

import { fileIcon, getFileType } from './file-kinds';
import type { ManagedFile, ManagedFolder } from './managed-files';

type FileProps = {
  file: ManagedFile;
  /** Whether an action on the item is running. */
  busy: boolean;
  onPress: () => void;
  /** Opens the sheet with the item's actions. */
  onMore: () => void;
};

/**
 * The date of the last update, or of creation if there is none. A file of 1536 bytes updated 25
 * hours ago reads "1.5 KB · Yesterday".
 */
const metaOf = ({ size, updated_at, created_at }: ManagedFile) =>
  `${formatFileSize(size)} · ${formatDate(updated_at || created_at)}`;

/**
 * The icon is drawn first and the picture is laid over it, so the icon remains visible until the
 * picture has loaded, and stays for files that aren't images or have no address. `recyclingKey`
 * clears the old picture when the address changes, so a reused view doesn't briefly show another
 * file's image.
 */
export function GridFile({
  file,
  busy,
  address,
  onPress,
  onMore,
}: FileProps & { address: string | null }) {
  return (
    <Pressable
      role="button"
      aria-label={file.name}
      aria-busy={busy}
      style={({ pressed }) => [styles.card, (pressed || busy) && uiStyles.pressed]}
      onPress={onPress}
      onLongPress={onMore}
    >
      <View style={styles.thumbnail}>
        <Icon name={fileIcon(file)} size={34} color={colors.textMuted} />
        {address && getFileType(file) === 'image' && (
          <Image
            source={address}
            style={StyleSheet.absoluteFill}
            contentFit="cover"
            cachePolicy="memory-disk"
            recyclingKey={address}
          />
        )}
        {file.starred && (
          <View style={styles.badge}>
            <Icon name="star" size={13} color={colors.warning} />
          </View>
        )}
      </View>
      <View style={styles.caption}>
        <FileTexts file={file} />
      </View>
    </Pressable>
  );
}

/**
 * The button for more actions sits beside the pressable area, not inside it, so that pressing it
 * doesn't also open the file and assistive technology can reach it separately.
 */
export function ListFile({ file, busy, onPress, onMore }: FileProps) {
  return (
    <View style={[uiStyles.listCard, styles.row]}>
      <Pressable
        role="button"
        aria-label={file.name}
        aria-busy={busy}
        style={({ pressed }) => [styles.rowBody, (pressed || busy) && uiStyles.pressed]}
        onPress={onPress}
        onLongPress={onMore}
      >
        <Icon name={fileIcon(file)} size={22} color={colors.textSecondary} />
        <View style={styles.texts}>
          <FileTexts file={file} />
        </View>
        {file.starred && <Icon name="star" size={16} color={colors.warning} />}
      </Pressable>
      <IconButton
        icon="ellipsis-horizontal"
        label={`More about ${file.name}`}
        color={colors.textSecondary}
        onPress={onMore}
      />
    </View>
  );
}

type FolderProps = {
  folder: ManagedFolder;
  isTrash: boolean;
  busy: boolean;
  onPress: () => void;
  onMore: () => void;
};

/**
 * The whole card is a single press target. The ellipsis is a plain icon, so a press on it runs
 * `onPress`, and `onMore` comes from a long press.
 */
export function FolderCard({ folder, isTrash, busy, onPress, onMore }: FolderProps) {
  // In the trash the item count gives way to "Deleted". `Number` lets the count be either text or
  // a number.
  const { name, file_count } = folder;
  return (
    <Pressable
      role="button"
      aria-label={name}
      aria-busy={busy}
      style={({ pressed }) => [uiStyles.listCard, (pressed || busy) && uiStyles.pressed]}
      onPress={onPress}
      onLongPress={onMore}
    >
      <Icon name="folder" size={24} color={colors.textSecondary} />
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={1}>
          {name}
        </Text>
        <Text style={text.small}>{isTrash ? 'Deleted' : counted(Number(file_count), 'item')}</Text>
      </View>
      <Icon name="ellipsis-horizontal" size={18} color={colors.textMuted} />
    </Pressable>
  );
}

/**
 * Returns a fragment, so both lines become direct children of the caller's view and its `gap`
 * spaces them.
 */
function FileTexts({ file }: Pick<FileProps, 'file'>) {
  return (
    <>
      <Text style={text.smallName} numberOfLines={1}>
        {file.name}
      </Text>
      <Text style={text.small} numberOfLines={1}>
        {metaOf(file)}
      </Text>
    </>
  );
}

/**
 * `overflow` clips the thumbnail to the card's rounded corners. The fixed ratio gives a thumbnail
 * its height before any picture loads, such as 120 for a width of 160. `flex: 1` on `texts` makes
 * long names truncate instead of pushing the icons after them out of the row.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  thumbnail: {
    aspectRatio: 4 / 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface3,
  },
  badge: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    padding: 5,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  caption: { gap: 2, padding: spacing.md },
  row: { paddingVertical: spacing.sm, paddingRight: spacing.xs },
  rowBody: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
