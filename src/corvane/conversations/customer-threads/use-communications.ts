import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { queryClient } from '@/corvane/kit/data/query-client';
import { useReading } from '@/corvane/kit/data/use-fetched';
import type { CompanyNumber } from '@/corvane/live/phone/api';
import { useCompanyNumbersQuery } from '@/corvane/live/phone/company-numbers-provider';

import { contactOf, mergeConversations, type ConversationRow } from './conversations';
import {
  CONVERSATION_PAGE_SIZE,
  readConversations,
  type Conversations,
} from './read-conversations';

export const CONVERSATIONS_POLL_MS = 7000;
/**
 * The poll interval for the full list, in ms. Long, since it has thousands of rows and few change.
 */
const ALL_POLL_MS = 60_000;

const NO_NUMBERS: CompanyNumber[] = [];
const NO_CONVERSATIONS: Conversations = { lists: [], total: 0, hasMore: false };

/**
 * The firm's phone conversations across all its numbers, one row per contact. Polls while the
 * screen is focused. `all` loads every conversation instead of only the latest.
 */
export function useCommunications(search = '', all = false) {
  const [size, setSize] = useState({ search, rows: CONVERSATION_PAGE_SIZE });
  if (size.search !== search) setSize({ search, rows: CONVERSATION_PAGE_SIZE });
  const perPage = all ? 'all' : size.rows;

  const numbers = useCompanyNumbersQuery();
  const companyNumbers = numbers.data ?? NO_NUMBERS;
  const phones = companyNumbers.map(({ phone_number }) => phone_number);
  const list = useReading({
    key: ['conversations', phones, search, perPage],
    read: () => readConversations(phones, search, perPage),
    whyNot: (failure) => errorMessage(failure, 'Failed to load conversations'),
    staleTime: 0,
    refetchInterval: all ? ALL_POLL_MS : CONVERSATIONS_POLL_MS,
    // Keep showing the previous rows until the next response.
    placeholderData: keepPreviousData,
  });
  const { lists, total, hasMore } = list.data ?? NO_CONVERSATIONS;
  const numbersError =
    numbers.error && !numbers.data
      ? errorMessage(numbers.error, 'Failed to load phone numbers')
      : null;

  return {
    companyNumbers,
    conversations: mergeConversations(lists),
    total,
    hasMore: hasMore && !all,
    loading: list.waiting || numbers.isLoading,
    refreshing: list.refreshing,
    error: numbersError ?? list.error,
    loadMore: () => {
      if (hasMore && !list.waiting) setSize({ search, rows: size.rows + CONVERSATION_PAGE_SIZE });
    },
    refetch: (silent = false) => {
      if (!numbers.data) void numbers.refetch();
      list.refetch(silent);
    },
  };
}

/**
 * Clears the unread count of a contact's conversation with one company number, in all cached lists.
 */
export function showAsRead(phone: string, companyNumber: string) {
  const asRead = (row: ConversationRow) =>
    contactOf(row, companyNumber) === phone ? { ...row, unread_count: 0 } : row;
  queryClient.setQueriesData<Conversations>({ queryKey: ['conversations'] }, (known) => ({
    ...(known ?? NO_CONVERSATIONS),
    lists: (known?.lists ?? []).map((list) =>
      list.phone_number === companyNumber ? { ...list, contacts: list.contacts.map(asRead) } : list,
    ),
  }));
}
