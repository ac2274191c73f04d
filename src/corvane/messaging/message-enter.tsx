import type { PropsWithChildren } from 'react';
import Animated, { Keyframe } from 'react-native-reanimated';

const ENTER = new Keyframe({
  0: { opacity: 0, transform: [{ scale: 0.96 }, { translateY: 8 }] },
  60: { opacity: 1, transform: [{ scale: 1.01 }, { translateY: 0 }] },
  100: { opacity: 1, transform: [{ scale: 1 }, { translateY: 0 }] },
}).duration(200);

type Props = PropsWithChildren<{ animate: boolean }>;

/** Around a row of a thread: one that was just sent rises into its place. */
export function MessageEnter({ animate, children }: Props) {
  return animate ? <Animated.View entering={ENTER}>{children}</Animated.View> : children;
}
