/*
 * Draws one file as a pressable tile: a preview of fixed height on top and a caption below.
 * `SectionTile` adds the play icon and the extension badge over the preview, while `Thumbnail`
 * chooses the preview itself and falls back to `KindIcon`. The only state is the `failed` flag in
 * `Thumbnail`, which the image and model previews set through a callback. A file without a URL
 * shows its icon, and its tile can't be pressed.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { formatDay } from '@/corvane/kit/format/dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { FileEntry } from './file-records';
import { MediaView } from './media-view';
import { PdfPreview } from './pdf-preview';
import { extensionOf, isViewableModel, kindFor, sectionIcon, sourceColor } from './section-kinds';

/**
 * `PdfPreview` takes its height as a prop, so the `thumbnail` style shares this number to keep the
 * two equal.
 */
const HEIGHT = 150;

type Props = { file: FileEntry; name: string; onOpen: () => void };

/** A tile with a file's thumbnail, name, and source or date. A tap opens the file. */
export function SectionTile({ file, name, onOpen }: Props) {
  const extension = extensionOf(file);
  const color = sourceColor(file);
  // `||` also skips an empty label: with a `source_label` of '' or null, the tile shows the day of
  // `created_at`.
  const details = file.source_label || formatDay(file.created_at);
  return (
    <Pressable
      role="button"
      aria-label={`Open ${name}`}
      disabled={!file.url}
      style={({ pressed }) => [styles.tile, pressed && uiStyles.pressed]}
      onPress={onOpen}
    >
      <View style={styles.thumbnail}>
        <Thumbnail key={file.url} file={file} />
        {!!file.url && kindFor(file) === 'video' && (
          <View style={styles.play}>
            <Icon name="play-circle" size={40} color="#fff" />
          </View>
        )}
        {extension !== '' && (
          <View style={[styles.badge, { borderColor: color }]}>
            <Text style={[styles.format, { color }]}>{extension.toUpperCase()}</Text>
          </View>
        )}
      </View>
      <View style={styles.caption}>
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
        {details !== '' && (
          <Text style={styles.details} numberOfLines={1}>
            {details}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

/** A small preview of the file, or an icon if the app can't display the file. */
function Thumbnail({ file }: Pick<Props, 'file'>) {
  // Lasts as long as this instance. `SectionTile` keys `Thumbnail` by URL, so a new URL starts
  // again with false; without that key, one failed load would keep the icon for later URLs too.
  const [failed, setFailed] = useState(false);
  const kind = kindFor(file);
  const { url } = file;
  const fail = () => setFailed(true);

  // Must come before the checks by kind: the previews below need a URL, and a video without one
  // gets an icon instead of nothing.
  if (!url || failed) return <KindIcon file={file} />;
  // A video has no thumbnail: its tile shows only a play icon.
  if (kind === 'video') return null;
  if (kind === 'image') {
    return (
      <Image
        source={url}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        cachePolicy="memory-disk"
        transition={120}
        onError={fail}
      />
    );
  }
  if (kind === 'pdf') return <PdfPreview url={url} thumbnail height={HEIGHT} style={styles.pdf} />;
  // Depends on the whole file, not just on `kind`. A file that fails this check ends at the icon
  // below.
  if (isViewableModel(file)) {
    return (
      <View style={styles.model}>
        <MediaView kind="turningModel" address={url} label="3D model" onFail={fail} />
      </View>
    );
  }
  return <KindIcon file={file} />;
}

const KindIcon = ({ file }: Pick<Props, 'file'>) => (
  <Icon name={sectionIcon(file)} size={38} color={colors.textTertiary} />
);

/**
 * `overflow: 'hidden'` on the tile clips the preview to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  thumbnail: {
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.surface1,
  },
  pdf: { width: '100%', borderRadius: 0 },
  // Touches pass through the 3D model, so that a tap opens the tile.
  model: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  play: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  badge: {
    position: 'absolute',
    top: spacing.sm,
    left: spacing.sm,
    paddingHorizontal: 6,
    borderRadius: 6,
    borderWidth: 1,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  format: { fontFamily: fonts.semibold, fontSize: 10, lineHeight: 16 },
  caption: { gap: 2, padding: spacing.md },
  name: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.text },
  details: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 17, color: colors.textTertiary },
});
