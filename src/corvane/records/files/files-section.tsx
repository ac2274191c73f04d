/*
 * Shows a record's files as tiles in a card, with chips that filter them by kind and, if there is
 * an upload target, a button to add more. The list comes from the caller and is filtered on each
 * render, while the upload hook supplies the progress rows, the banner and the handler for a
 * chosen source. Pressing a tile sends the file's URL, name, type and preview kind to the preview
 * screen as route parameters.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';

import type { FileEntry } from './file-records';
import { isUnderChip, KIND_CHIPS, sectionPreview, shownName } from './section-kinds';
import { SectionTile } from './section-tile';
import { StatusBanner } from './status-banner';
import { UploadRows } from './upload-rows';
import { UploadSheet } from './upload-sheet';
import { useSectionUpload, type UploadTarget } from './use-section-upload';

type Props = {
  title?: string;
  files: FileEntry[];
  emptyLabel?: string;
  /** Where to upload new files. Without it, there is no upload button. */
  upload?: UploadTarget;
};

/** Lists the files of one record, such as an order, and lets the user upload more. */
export function FilesSection(props: Props) {
  // `emptyLabel` is for a record without any files. If only the chosen chip has none, a fixed text
  // appears instead.
  const { title = 'Files', files, emptyLabel = 'No documents yet.', upload } = props;
  const router = useRouter();
  const { uploads, uploading, forget, banner, handlePick } = useSectionUpload(upload, files);
  // Holds the key of one of `KIND_CHIPS`. "all" lets every file through.
  const [chip, setChip] = useState('all');
  const [choosing, setChoosing] = useState(false);
  const shown = files.filter((file) => isUnderChip(file, chip));

  // The name is passed in because a file without one is named after its place in the list, which
  // the file itself doesn't know.
  const open = (file: FileEntry, name: string) => {
    // Without a URL there is nothing to preview.
    if (!file.url) return;
    // The kind is worked out here, by the rules for a record's files: "booth.glb" opens as "model"
    // and "plan.pdf" as "file".
    const params = { url: file.url, name, mime: file.mime_type ?? '', kind: sectionPreview(file) };
    router.push({ pathname: '/preview', params });
  };

  return (
    <Card
      title={title}
      action={
        upload && (
          <Button
            title={uploading ? 'Uploading…' : 'Upload'}
            label="Upload a file"
            icon="cloud-upload-outline"
            kind="secondary"
            busy={uploading}
            style={styles.upload}
            onPress={() => setChoosing(true)}
          />
        )
      }
    >
      <PaddedContext value>
        {banner && <StatusBanner {...banner} />}
        {uploads.length > 0 && (
          <View style={styles.uploads}>
            <UploadRows uploads={uploads} onForget={forget} />
          </View>
        )}
        {files.length > 0 && (
          <View style={styles.chips}>
            <FilterChips items={KIND_CHIPS} activeKey={chip} onSelect={setChip} dense />
          </View>
        )}
      </PaddedContext>
      {shown.length === 0 && (
        <Text style={[text.muted, styles.none]}>
          {files.length === 0 ? emptyLabel : 'No files in this category.'}
        </Text>
      )}
      <View style={styles.tiles}>
        {shown.map((file, i) => {
          // `i` is the place among the files shown, so the number of an unnamed file can change
          // with the chip.
          const name = shownName(file, i);
          return (
            <View key={keyOf(file, i)} style={styles.cell}>
              <SectionTile file={file} name={name} onOpen={() => open(file, name)} />
            </View>
          );
        })}
      </View>
      <UploadSheet
        visible={choosing}
        onClose={() => setChoosing(false)}
        onPick={(source) => {
          // The sheet is told to close before the picker is started, and doesn't stay open while
          // the upload runs.
          setChoosing(false);
          void handlePick(source);
        }}
      />
    </Card>
  );
}

/** A file's React key. The id alone isn't unique, because an order's files come from several lists. */
const keyOf = ({ source, id, url }: FileEntry, i: number) => `${source} ${id ?? i} ${url}`;

/**
 * The negative side margin of `tiles` cancels the outer padding of the cells, so the tiles line up
 * with the edges of the content above them.
 */
const styles = StyleSheet.create({
  upload: { minHeight: 40, paddingHorizontal: spacing.md },
  uploads: { marginTop: spacing.sm },
  chips: { marginVertical: spacing.xs },
  none: { paddingVertical: spacing.lg, textAlign: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -spacing.xs },
  // Two tiles per row. A single tile in the last row doesn't grow wider.
  cell: { width: '50%', padding: spacing.xs },
});
