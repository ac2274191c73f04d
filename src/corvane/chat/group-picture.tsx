/*
 * Shows a group's picture as a circle of the given size, and an icon on the same circle when there
 * is no picture URL or the image failed to load.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/corvane/icons/icon';
import { colors } from '@/corvane/theme/tokens';

type Props = { imageUrl?: string | null; size: number };

/** A group's photo, or the sign for people. */
export function GroupPicture({ imageUrl, size }: Props) {
  // Remembers which URL failed instead of a plain flag, so a later imageUrl gets its own attempt
  // without any reset.
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  if (imageUrl && imageUrl !== failedUrl) {
    return (
      <Image
        source={imageUrl}
        style={[circle, styles.ground]}
        contentFit="cover"
        cachePolicy="memory-disk"
        transition={120}
        recyclingKey={imageUrl}
        onError={() => setFailedUrl(imageUrl)}
      />
    );
  }
  return (
    <View style={[circle, styles.ground, styles.sign]}>
      <Icon name="people" size={Math.round(size * 0.46)} color={colors.textSecondary} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.surface3 },
  sign: { alignItems: 'center', justifyContent: 'center' },
});
