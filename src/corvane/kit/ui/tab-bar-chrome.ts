import { makeMutable, useAnimatedScrollHandler, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * How far scrolling has hidden a bottom bar: 0 is shown, 1 is hidden. The business area has no such
 * bar at present, so nothing reads this value.
 */
export const collapse = makeMutable(0);

/** While true, scrolling neither hides nor shows the bar. The next drag resets it to false. */
export const suppressCollapse = makeMutable(false);

const lastOffset = makeMutable(0);

const NEAR_TOP = 12;

function fold(to: 0 | 1) {
  'worklet';
  collapse.set(withTiming(to, { duration: 180 }));
}

/**
 * A scroll handler that hides the bottom bar when the user scrolls down, and shows it when they
 * scroll up. Pass it to an animated list or scroll view, with `scrollEventThrottle={16}`.
 */
export function useTabBarScrollHandler(onScrollJS?: (offset: number) => void) {
  return useAnimatedScrollHandler({
    onBeginDrag: () => {
      suppressCollapse.set(false);
      fold(0);
    },
    onScroll: ({ contentOffset: { y } }) => {
      const moved = y - lastOffset.get();
      lastOffset.set(y);
      if (!suppressCollapse.get()) {
        if (y <= NEAR_TOP || moved < 0) fold(0);
        else if (moved > 0) fold(1);
      }
      if (onScrollJS) scheduleOnRN(onScrollJS, y);
    },
  });
}
