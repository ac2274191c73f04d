import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useIsFocused } from '@/corvane/kit/navigation/router';
import {
  getCompanyNumbers,
  getConversations,
  markConversationRead,
} from '@/corvane/live/phone/api';
import type { CompanyNumber } from '@/corvane/live/phone/company-numbers-provider';
import { mergeConversations, type PhoneConversation } from '@/corvane/live/phone/conversations';

export const CONVERSATION_PAGE_SIZE = 50;
export const CONVERSATIONS_POLL_MS = 7000;

type Conversations = { rows: PhoneConversation[]; total: number; hasMore: boolean };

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

  const numbers = useQuery({
    queryKey: ['companyNumbers', workstation],
    queryFn: getCompanyNumbers,
  });
  const companyNumbers = numbers.data ?? NO_NUMBERS;
  const phones = companyNumbers.map(({ phone_number }) => phone_number);

  const list = useQuery({
    queryKey: ['conversations', workstation, phones, search, perPage],
    queryFn: () => readConversations(phones, search, perPage),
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
      if (phones.length) await list.refetch();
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

async function readConversations(
  phones: string[],
  search: string,
  perPage: number | 'all',
): Promise<Conversations> {
  const pages = await Promise.allSettled(
    phones.map((phone) => getConversations(phone, { search, perPage })),
  );
  const read = pages.flatMap((page, i) =>
    page.status === 'fulfilled' ? [{ phone_number: phones[i]!, page: page.value }] : [],
  );
  // One number that fails leaves the others; when all do, there is no connection.
  if (!read.length) throw (pages[0] as PromiseRejectedResult).reason;
  return {
    rows: mergeConversations(
      read.map(({ phone_number, page }) => ({ phone_number, contacts: page.companyContacts })),
    ),
    total: read.reduce((sum, { page }) => sum + page.total, 0),
    hasMore: perPage !== 'all' && read.some(({ page }) => page.companyContacts.length >= perPage),
  };
}

function keepUnchanged(old: Conversations | undefined, now: Conversations): Conversations {
  const sameRows =
    old?.rows.length === now.rows.length &&
    old.rows.every((row, i) => {
      const other = now.rows[i]!;
      return (
        row.contactPhone === other.contactPhone &&
        (row.body ?? '') === (other.body ?? '') &&
        (row.created_at ?? '') === (other.created_at ?? '') &&
        (row.unread_count ?? 0) === (other.unread_count ?? 0)
      );
    });
  if (!sameRows) return now;
  const same = old.total === now.total && old.hasMore === now.hasMore;
  return same ? old : { ...now, rows: old.rows };
}

const showAsRead = (client: QueryClient, phone: string) =>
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
