import { useDebounce } from '@/core/query/use-debounce';
import { useNewContacts } from '@/corvane/conversations/customer-threads/use-new-contacts';
import type { Conversation } from '@/corvane/conversations/team-chats/conversation-list';

import { countChats, isUnread, showsCustomers, visibleChats, type ChatFilter } from './chat-list';
import { newContactRow } from './customer-rows';
import { useArchivedChats } from './use-archived-chats';
import { useChats } from './use-chats';

/** The chats that match the search and the filter, and matching contacts without a conversation. */
export function useShownChats(search: string, filter: ChatFilter) {
  const archivedView = filter === 'archived';
  const asked = useDebounce(search.trim());
  const { rows, customers, ...chats } = useChats(asked, archivedView);
  const { companyNumbers, conversations, hasMore } = customers;
  const newContacts = useNewContacts(asked, conversations);
  const { count, isArchived, archive, unarchive } = useArchivedChats();

  const from = companyNumbers[0]?.phone_number;
  const isForAnyone = search.trim() !== '' && (filter === 'all' || filter === 'clients');
  const withCustomers = showsCustomers(filter);
  const waits = withCustomers && (customers.loading || search.trim() !== asked);
  // Show nothing until the customers' chats have loaded. Otherwise the other rows would move just
  // as the user taps one.
  const isFirstWait = waits && search === '' && conversations.length === 0;
  const shown = isFirstWait
    ? []
    : [
        ...visibleChats(rows, filter, search, isArchived),
        ...(from && isForAnyone ? newContacts.map((contact) => newContactRow(contact, from)) : []),
      ];

  const move = archivedView ? unarchive : archive;
  return {
    list: {
      ...chats,
      items: shown,
      loading: chats.loading || waits,
      error: chats.error ?? (withCustomers ? customers.error : null),
      onEndReached: withCustomers ? customers.loadMore : undefined,
    },
    loadsMore: waits && hasMore,
    counts: { ...countChats(rows, isArchived, customers.total), archived: count },
    unread: rows.filter(isUnread).length,
    companyNumbers,
    conversations,
    /** Archives a conversation, or restores it in the archived view. */
    move: ({ key }: Conversation) => move(key),
  };
}
