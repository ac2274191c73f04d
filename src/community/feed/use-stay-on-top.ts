import type { FlashListRef } from '@shopify/flash-list';
import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How long the list takes to restore its scroll position after new rows, in ms. */
const SETTLED_MS = 150;

/**
 * Scrolls up to new rows if the user is at the very top; by default the list keeps the visible rows
 * in place. Takes the id of the first row, and returns props for the list.
 */
export function useStayOnTop<T>(first: number | undefined) {
  const list = useRef<FlashListRef<T>>(null);
  const offset = useRef(0);
  const before = useRef(first);
  const due = useRef<'glide' | 'jump' | null>(null);
  // A list under another screen can't scroll, so the scroll waits until it has the focus again.
  const focused = useIsFocused();

  useEffect(() => {
    const isNew = before.current !== undefined && before.current !== first;
    before.current = first;
    // No animation for rows that arrived while another screen was on top.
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
