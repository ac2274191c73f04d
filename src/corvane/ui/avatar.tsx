/*
 * Shows a round picture while there is a URL that hasn't failed, and initials in a circle of the
 * same size otherwise.
 */
import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { getInitials } from '@/corvane/format/names';
import { colors, fonts } from '@/corvane/theme/tokens';

type Props = {
  name?: string | null;
  lastname?: string | null;
  imageUrl?: string | null;
  size?: number;
};

/** A person's picture, or the initials. Memoised: it stands in every row of long lists. */
export const Avatar = memo(function Avatar({ name, lastname, imageUrl, size = 40 }: Props) {
  // Holds the URL that failed, not a mere flag: when a list row gets another person's `imageUrl`,
  // the comparison no longer matches and the new picture is tried without any reset.
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const circle = { width: size, height: size, borderRadius: size / 2 };

  if (imageUrl && imageUrl !== failedUrl) {
    return (
      <Image
        source={imageUrl}
        style={[circle, styles.picture]}
        contentFit="cover"
        cachePolicy="memory-disk"
        transition={120}
        recyclingKey={imageUrl}
        onError={() => setFailedUrl(imageUrl)}
      />
    );
  }
  // The letters scale with the circle: size 40 gives 15.2, rounded to 15, and size 36 gives 13.68,
  // rounded to 14.
  return (
    <View style={[circle, styles.noPicture]}>
      <Text style={[styles.initials, { fontSize: Math.round(size * 0.38) }]} numberOfLines={1}>
        {getInitials(name, lastname)}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  picture: { backgroundColor: colors.surface2 },
  noPicture: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.borderSubtle,
  },
  initials: { fontFamily: fonts.medium, color: colors.textSecondary },
});
