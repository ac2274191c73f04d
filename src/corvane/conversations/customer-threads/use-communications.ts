import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useIsFocused } from '@/corvane/kit/navigation/router';
import {
  useCompanyNumbersQuery,
  type CompanyNumber,
} from '@/corvane/live/phone/company-numbers-provider';

import { markConversationRead } from './api';
import {
  CONVERSATION_PAGE_SIZE,
  keepUnchanged,
  readConversations,
  type Conversations,
} from './read-conversations';

export const CONVERSATIONS_POLL_MS = 7000;

const NO_NUMBERS: CompanyNumber[] = [];
const NO_CONVERSATIONS: Conversations = { rows: [], total: 0, hasMore: false };

/**
 * The firm's phone conversations across all its numbers, one row for each contact, kept fresh while
 * the screen is in front. With `all` every one of them, not only the latest.
 */
export function useCommunications(search = '', all = false) {
  const workstation = useActiveWorkstation();
  const client = useQueryClient();
  const focused = useIsFocused();
  const [refreshing, setRefreshing] = useState(false);
  const [size, setSize] = useState({ search, rows: CONVERSATION_PAGE_SIZE });
  if (size.search !== search) setSize({ search, rows: CONVERSATION_PAGE_SIZE });
  const perPage = all ? 'all' : size.rows;

  const numbers = useCompanyNumbersQuery();
  const companyNumbers = numbers.data ?? NO_NUMBERS;
  const phones = companyNumbers.map(({ phone_number }) => phone_number);

  const queryKey = ['conversations', workstation, phones, search, perPage];
  const list = useQuery({
    queryKey,
    queryFn: () => {
      const known = client.getQueryState<Conversations>(queryKey);
      const isValid = !!known && !known.isInvalidated;
      return readConversations({ phones, search, perPage }, isValid ? known.data : undefined);
    },
    enabled: phones.length > 0,
    staleTime: 0,
    refetchInterval: focused ? CONVERSATIONS_POLL_MS : false,
    structuralSharing: (old, now) => keepUnchanged(old as Conversations, now as Conversations),
  });

  // What was shown last stays until there is something newer for the same workstation.
  const current = numbers.data && !phones.length ? NO_CONVERSATIONS : list.data;
  const [shown, setShown] = useState({ workstation, list: current });
  if (shown.workstation !== workstation || (current && current !== shown.list)) {
    setShown({ workstation, list: current });
  }
  const { rows, total, hasMore } = current ?? shown.list ?? NO_CONVERSATIONS;

  return {
    companyNumbers,
    conversations: rows,
    total,
    hasMore: hasMore && !all,
    loading: !current && !numbers.isError && !list.isError,
    refreshing,
    error: failureOf(numbers, list),
    loadMore: () => {
      if (current?.hasMore && !all) setSize({ search, rows: size.rows + CONVERSATION_PAGE_SIZE });
    },
    refetch: async (silent = false) => {
      if (!silent) setRefreshing(true);
      await numbers.refetch();
      // Who pulls the list down wants all of it anew.
      if (!silent) await client.invalidateQueries({ queryKey });
      else if (phones.length) await list.refetch();
      setRefreshing(false);
    },
    markRead: (phone: string, companyNumber: string) => {
      showAsRead(client, phone);
      markConversationRead(phone, companyNumber).catch(() => undefined);
    },
  };
}

type Read = { error: Error | null; data?: unknown };

function failureOf(numbers: Read, list: Read): string | null {
  if (numbers.error && !numbers.data) {
    return errorMessage(numbers.error, 'Failed to load phone numbers');
  }
  // A poll that fails leaves what was read before.
  if (!list.error || list.data) return null;
  return errorMessage(list.error, 'Failed to load conversations');
}

/** Takes the mark of something new from a contact, in all lists at once. */
export const showAsRead = (client: QueryClient, phone: string) =>
  client.setQueriesData<Conversations>({ queryKey: ['conversations'] }, (list) =>
    list?.rows.some((row) => row.contactPhone === phone && row.unread_count)
      ? {
          ...list,
          rows: list.rows.map((row) =>
            row.contactPhone === phone ? { ...row, unread_count: 0 } : row,
          ),
        }
      : list,
  );
