import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { PhotoViewer } from '@/corvane/kit/ui/photo-viewer';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { Company } from '@/corvane/records/companies/company';

import { companyPhotoUrls } from './found-online';

export function PhotosTab({ company }: { company: Company }) {
  const [shown, setShown] = useState<number | null>(null);
  const photos = companyPhotoUrls(company);
  if (!photos.length) return null;
  return (
    <View style={styles.grid}>
      {photos.map((url, i) => (
        <Pressable
          key={url}
          role="button"
          aria-label={`Photo ${i + 1} of ${photos.length}`}
          style={({ pressed }) => [styles.cell, pressed && uiStyles.pressed]}
          onPress={() => setShown(i)}
        >
          <Image source={url} cachePolicy="memory-disk" transition={120} style={styles.photo} />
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

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
  },
  cell: {
    width: '31.5%',
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: colors.surface3,
  },
  photo: { flex: 1 },
});
