import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';

/**
 * The search of a long list. What is found starts at the top, wherever the rows stood before: `atTop` is for
 * the list.
 */
export function useListSearch<Row>() {
  const list = useRef<FlashListRef<Row>>(null);
  const [search, setSearch] = useState('');
  const find = (text: string) => {
    setSearch(text);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  return { search, find, atTop: { ref: list, maintainVisibleContentPosition: { disabled: true } } };
}
