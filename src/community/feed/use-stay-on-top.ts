import type { FlashListRef } from '@shopify/flash-list';
import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Until the list has put everything back in its place. */
const SETTLED_MS = 150;

/**
 * When new rows come in above, a list holds still what is on the screen. Whoever is at its very top
 * waits for just those rows, so there it moves up to them. Takes the id of the first row, and gives
 * what the list needs.
 */
export function useStayOnTop<T>(first: number | undefined) {
  const list = useRef<FlashListRef<T>>(null);
  const offset = useRef(0);
  const before = useRef(first);
  const due = useRef<'glide' | 'jump' | null>(null);
  // A list that lies under another screen can't move: it does so once it is seen again.
  const focused = useIsFocused();

  useEffect(() => {
    const isNew = before.current !== undefined && before.current !== first;
    before.current = first;
    // Rows that came in under another screen were never seen elsewhere: nothing has to glide.
    if (isNew && offset.current <= 0) due.current = focused ? 'glide' : 'jump';
    if (!due.current || !focused) return;
    const timer = setTimeout(() => {
      list.current?.scrollToOffset({ offset: 0, animated: due.current === 'glide' });
      due.current = null;
    }, SETTLED_MS);
    return () => clearTimeout(timer);
  }, [first, focused]);

  return {
    ref: list,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
  };
}
