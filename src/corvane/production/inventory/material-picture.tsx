/*
 * Draws a picture on top of a centred icon. The icon is rendered in every case and the image fills
 * the frame above it, so nothing has to switch between the two when loading ends.
 */
import { Image } from 'expo-image';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

type Props = {
  /**
   * Null, undefined and an empty string all leave the image out.
   */
  address?: string | null;
  /** The placeholder to show if there is no picture, or until it has loaded. */
  icon: IconName;
  iconSize: number;
  /**
   * Applied after the frame's own style, so it wins where both set a property. The frame has no
   * size of its own.
   */
  style: StyleProp<ViewStyle>;
};

/**
 * The address is also the recycling key, so a reused list row drops its old picture instead of
 * showing it until the new one loads.
 */
export const MaterialPicture = ({ address, icon, iconSize, style }: Props) => (
  <View style={[styles.frame, style]}>
    <Icon name={icon} size={iconSize} color={colors.textMuted} />
    {!!address && (
      <Image
        source={address}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        cachePolicy="memory-disk"
        transition={120}
        recyclingKey={address}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface3,
  },
});
