import type { PropsWithChildren } from 'react';
import Animated from 'react-native-reanimated';

// Animate with a style. In a browser, a custom `entering` animation removes its view from the
// layout when it ends, and the message would overlap the next one.
const ENTER = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.96 }, { translateY: 8 }] },
    '60%': { opacity: 1, transform: [{ scale: 1.01 }, { translateY: 0 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }, { translateY: 0 }] },
  },
  animationDuration: 200,
} as const;

type Props = PropsWithChildren<{ animate: boolean }>;

/** Wraps a message in a thread. With `animate`, for a message that was just sent, it slides in. */
export function MessageEnter({ animate, children }: Props) {
  return animate ? <Animated.View style={ENTER}>{children}</Animated.View> : children;
}
