/*
 * Renders the search field and the buttons beside it. It keeps no state: values come in as props
 * and changes go out through callbacks. In the trash, a button that empties it takes the place of
 * those for new folders and uploads.
 */
import { StyleSheet, View } from 'react-native';

import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';

/**
 * These values also serve as icon names for the toggle button, so a new or renamed layout needs an
 * icon of the same name.
 */
export type Layout = 'grid' | 'list';

type Props = {
  search: string;
  onSearch: (text: string) => void;
  layout: Layout;
  onLayout: (layout: Layout) => void;
  isTrash: boolean;
  uploading: boolean;
  /**
   * Runs directly on press; any confirmation is up to the caller.
   */
  onEmptyTrash: () => void;
  onNewFolder: () => void;
  onUpload: () => void;
};

export function FileToolbar(props: Props) {
  const { search, onSearch, layout, onLayout, isTrash, uploading } = props;
  // The toggle shows the layout it leads to, not the current one: in the grid it has the list icon
  // and calls `onLayout('list')`.
  const otherLayout = layout === 'grid' ? 'list' : 'grid';
  return (
    <View style={styles.row}>
      <View style={styles.search}>
        <PaddedContext value>
          <SearchBar value={search} onChangeText={onSearch} placeholder="Search files" />
        </PaddedContext>
      </View>
      <View style={styles.buttons}>
        <IconButton icon={otherLayout} label="Toggle view" onPress={() => onLayout(otherLayout)} />
        {isTrash ? (
          <IconButton
            icon="trash"
            label="Empty trash"
            color={colors.danger}
            onPress={props.onEmptyTrash}
          />
        ) : (
          <>
            <IconButton icon="folder-open-outline" label="New folder" onPress={props.onNewFolder} />
            <View style={styles.upload}>
              <IconButton
                icon="cloud-upload-outline"
                label="Upload"
                color={colors.onBrand}
                busy={uploading}
                onPress={props.onUpload}
              />
            </View>
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The search field takes the width that the buttons leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.xs, paddingHorizontal: spacing.lg },
  search: { flex: 1 },
  // Make the buttons as high as the search field beside them.
  buttons: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, height: 44 },
  upload: {
    marginLeft: spacing.xs,
    borderRadius: radius.md,
    backgroundColor: colors.brand,
  },
});
