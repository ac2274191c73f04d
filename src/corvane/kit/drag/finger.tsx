import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';

/** The position of the finger or the mouse during a drag, in window coordinates. */
export type Finger = { x: SharedValue<number>; y: SharedValue<number> };

export function useFinger(): Finger {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  return { x, y };
}

type Props = PropsWithChildren<{ finger: Finger; style?: StyleProp<ViewStyle> }>;

/**
 * Draws the dragged item over the screen, following the finger. `left` and `top` in `style` set its
 * offset from the finger.
 */
export function Carried({ finger: { x, y }, style, children }: Props) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));
  return (
    <Animated.View
      style={[{ position: 'absolute', pointerEvents: 'none' }, style, place]}
      aria-hidden
    >
      {children}
    </Animated.View>
  );
}
