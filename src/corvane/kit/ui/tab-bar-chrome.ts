import { makeMutable, useAnimatedScrollHandler, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** How far the bottom bar is folded away: 0 shown, 1 gone. One value for the whole app. */
export const collapse = makeMutable(0);

/** While true, scrolling leaves the bar as it is. The next drag ends it. */
export const suppressCollapse = makeMutable(false);

const lastOffset = makeMutable(0);

const NEAR_TOP = 12;

function fold(to: 0 | 1) {
  'worklet';
  collapse.set(withTiming(to, { duration: 180 }));
}

/**
 * For the area's long screens: scrolling down folds the bottom bar away, scrolling up brings it
 * back. The screen's animated list or scroll view takes it with `scrollEventThrottle={16}`.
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
