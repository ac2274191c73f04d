import type { PropsWithChildren } from 'react';
import Animated from 'react-native-reanimated';

// As a style: an `entering` animation of one's own takes its view out of the browser's layout at the
// end, and the row would then lie over the next.
const ENTER = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.96 }, { translateY: 8 }] },
    '60%': { opacity: 1, transform: [{ scale: 1.01 }, { translateY: 0 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }, { translateY: 0 }] },
  },
  animationDuration: 200,
} as const;

type Props = PropsWithChildren<{ animate: boolean }>;

/** Around a row of a thread: one that was just sent rises into its place. */
export function MessageEnter({ animate, children }: Props) {
  return animate ? <Animated.View style={ENTER}>{children}</Animated.View> : children;
}
