/*
 * Records the layout of each item and scrolls the chosen one to the middle of the window. The
 * caller attaches `scroller` to the row and reports every item's layout through `onPlaced`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type ScrollView,
} from 'react-native';

/**
 * Scrolls a horizontal row so that its selected item is centred, also when the selection changes.
 */
export function useKeptInView(chosen: string | null) {
  const scroller = useRef<ScrollView>(null);
  const places = useRef(new Map<string, LayoutRectangle>());
  const { width } = useWindowDimensions();

  const bring = (key: string | null, animated: boolean) => {
    const place = places.current.get(key ?? '');
    // In a window 400 wide, an item at 300 with width 100 gives 300 + (100 - 400) / 2 = 150, which
    // puts its centre, 350, at 200.
    if (place) scroller.current?.scrollTo({ x: place.x + (place.width - width) / 2, animated });
  };
  const follow = useEffectEvent(() => bring(chosen, true));
  useEffect(() => follow(), [chosen, width]);

  const onPlaced = (key: string, { nativeEvent }: LayoutChangeEvent) => {
    places.current.set(key, nativeEvent.layout);
    // The effect may run before the item has a layout and then does nothing, so the first scroll
    // happens here, without animation.
    if (key === chosen) bring(key, false);
  };
  return { scroller, onPlaced };
}
