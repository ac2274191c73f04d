import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { getInitials, titleInitials } from '@/corvane/kit/format/names';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts } from '@/corvane/kit/theme/tokens';

type Props = {
  name?: string | null;
  lastname?: string | null;
  imageUrl?: string | null;
  size?: number;
  /** An icon to show instead of initials if there is no picture, for things that aren't people. */
  icon?: IconName;
  /** Fills the circle behind initials, which otherwise has only an outline. */
  filled?: boolean;
};

/**
 * A round picture of a person or group, or their initials. Memoised, since long lists have one in
 * each row.
 */
export const Avatar = memo(function Avatar(props: Props) {
  const { name, lastname, imageUrl, size = 40, icon, filled } = props;
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const letter = Math.round(size * 0.38);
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
  if (icon) {
    return (
      <View style={[circle, styles.centred, filled ? styles.disc : styles.picture]}>
        <Icon name={icon} size={Math.round(size * 0.46)} color={colors.textSecondary} />
      </View>
    );
  }
  return (
    <View style={[circle, styles.centred, filled ? styles.disc : styles.ring]}>
      <Text
        style={[
          styles.initials,
          filled && styles.onDisc,
          { fontSize: letter, lineHeight: Math.round(letter * 1.5) },
        ]}
        numberOfLines={1}
      >
        {lastname?.trim() ? getInitials(name, lastname) : titleInitials(name, '?')}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  picture: { backgroundColor: colors.surface3 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  disc: { backgroundColor: colors.surface4 },
  ring: { borderWidth: 1, borderColor: colors.borderSubtle },
  initials: { fontFamily: fonts.medium, color: colors.textSecondary },
  onDisc: { color: colors.text },
});
