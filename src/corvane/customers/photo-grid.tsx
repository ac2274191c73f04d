/*
 * Lays out photos as wrapping, pressable thumbnails and holds the index of the one opened in the
 * viewer. Tapping a thumbnail sets the index, which makes the viewer visible at that photo, and
 * closing resets it to null.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { PhotoViewer } from '@/corvane/kit/ui/photo-viewer';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  photos: string[];
  /** The size of each thumbnail. */
  cell: ViewStyle;
  style?: StyleProp<ViewStyle>;
};

/** A grid of thumbnails. A tap opens a photo in a gallery with all the others. */
export function PhotoGrid({ photos, cell, style }: Props) {
  // Null means that the viewer is closed. Test it against null and not for truthiness, because 0
  // is the first photo.
  const [shown, setShown] = useState<number | null>(null);
  // The position serves as the key, so a URL that occurs twice still gives two distinct
  // thumbnails.
  return (
    <View style={[styles.grid, style]}>
      {photos.map((url, i) => (
        <Pressable
          key={i}
          role="button"
          aria-label={`Photo ${i + 1} of ${photos.length}`}
          style={({ pressed }) => [styles.cell, cell, pressed && uiStyles.pressed]}
          onPress={() => setShown(i)}
        >
          <Image source={url} recyclingKey={url} transition={120} style={styles.photo} />
        </Pressable>
      ))}
      <PhotoViewer
        images={photos}
        initialIndex={shown ?? 0}
        visible={shown !== null}
        onClose={() => setShown(null)}
      />
    </View>
  );
}

/**
 * The image fills its cell, so the cell needs a size from the `cell` prop.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  cell: { overflow: 'hidden', borderRadius: radius.md, backgroundColor: colors.surface3 },
  photo: { flex: 1 },
});
