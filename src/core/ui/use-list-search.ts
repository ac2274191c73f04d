import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';

/**
 * The search text of a long list. Changing it scrolls to the top. Spread `atTop` into the list's
 * props.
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
