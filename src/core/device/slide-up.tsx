import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

/** A panel that slides up from below when it mounts. */
export const SlideUp = ({ style, children }: Props) => (
  <Animated.View entering={SlideInDown.duration(250)} style={style}>
    {children}
  </Animated.View>
);
