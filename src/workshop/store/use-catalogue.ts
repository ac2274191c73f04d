import { useEffect, useRef, useState } from 'react';

import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import { loadStore } from './api';

const SEARCH_DELAY = 350;

/** One page of the catalogue, with the state of its search and its filter. */
export function useCatalogue() {
  const { user } = useAuth();
  const userId = user?.id;
  const [typed, setTyped] = useState('');
  const [asked, setAsked] = useState({ search: '', page: 1, category: '' });
  const { search, page, category } = asked;
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  const apply = (text: string) => {
    clearTimeout(waiting.current);
    setAsked((before) => ({ ...before, search: text.trim(), page: 1 }));
  };

  const products = useQuery({
    queryKey: ['store', userId, search, page, category],
    queryFn: () => loadStore(search, page, '', category, userId != null),
    // Show the previous products while others load, but not after a change of user, since prices
    // are personal.
    placeholderData: (before, query) => (query?.queryKey[1] === userId ? before : undefined),
  });

  return {
    ...asked,
    products,
    userId,
    typed,
    type: (text: string) => {
      setTyped(text);
      clearTimeout(waiting.current);
      waiting.current = setTimeout(() => apply(text), SEARCH_DELAY);
    },
    searchNow: () => apply(typed),
    goTo: (next: number) => setAsked((before) => ({ ...before, page: next })),
    choose: (key: string) => setAsked((before) => ({ ...before, category: key, page: 1 })),
  };
}
