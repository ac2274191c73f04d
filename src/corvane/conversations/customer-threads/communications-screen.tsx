/*
 * Shows the inbox: a search field, filters and one list of conversations followed by contacts to
 * write to. The typed text is debounced into `search`, which drives both the inbox and the contact
 * lookup. The channel and status filters then work here, on the conversations already loaded. A
 * tap on a row opens its thread, or starts one from the firm's first number.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { quietRows } from '@/corvane/kit/data/row-source';
import { useRouter } from '@/corvane/kit/navigation/router';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { Contact } from '@/corvane/records/contacts/contact';

import { ContactStartRow, ConversationRow } from './conversation-row';
import { isUnreadConv, matchesChannel, type PhoneConversation } from './conversations';
import { ThreadFilters } from './thread-filters';
import { contactHref, conversationHref, newMessageHref } from './thread-link';
import { useCommunications } from './use-communications';
import { useNewContacts } from './use-new-contacts';

/**
 * `keyOf` and `renderRow` tell the two kinds apart by the presence of the `conv` key, so a contact
 * row must not have one.
 */
type Row = { conv: PhoneConversation } | { contact: Contact };

/** The list of the firm's phone conversations with customers. */
export function CommunicationsScreen() {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  const [channel, setChannel] = useState('');
  const [status, setStatus] = useState('');
  // Trimming comes before the debounce, so a space typed after a word leaves the search term the
  // same.
  const search = useDebounce(typed.trim());
  const inbox = useCommunications(search);
  const { conversations, companyNumbers, loading, refreshing, error, hasMore } = inbox;
  // The lookup gets all loaded conversations, not `shown`: a customer whom a filter hides still
  // has a conversation.
  const strangers = useNewContacts(search, conversations);
  // Undefined while no company number is known. Until then, new messages and contact rows don't
  // react to taps.
  const from = companyNumbers[0]?.phone_number;

  // With the status 'read' the right side is false, so the rows that aren't unread pass. With
  // 'unread' it is true, and an empty status skips the test.
  const shown = conversations.filter(
    (conv) =>
      matchesChannel(conv, channel) && (!status || isUnreadConv(conv) === (status === 'unread')),
  );
  // The filters don't apply to the contacts. While no conversation is there and the inbox is
  // loading or has failed, the list below gets no rows at all, even if contacts were found.
  const rows: Row[] = [
    ...shown.map((conv) => ({ conv })),
    ...strangers.map((contact) => ({ contact })),
  ];

  const open = (conv: PhoneConversation) => router.push(conversationHref(conv));
  const start = (contact: Contact) => {
    if (from) router.push(contactHref(contact, from));
  };

  return (
    <Screen>
      <Header
        title="Messages"
        right={
          <IconButton
            icon="create-outline"
            label="New message"
            circled
            onPress={() => from && router.push(newMessageHref(from))}
          />
        }
      />
      <SearchBar value={typed} onChangeText={setTyped} placeholder="Search conversations…" />
      <ThreadFilters
        channel={channel}
        status={status}
        onChannel={setChannel}
        onStatus={setStatus}
      />
      <RowList
        list={quietRows({
          items: conversations.length > 0 || !(loading || error) ? rows : [],
          loading,
          refreshing,
          error,
          refresh: () => inbox.refetch(),
          onEndReached: inbox.loadMore,
        })}
        keyOf={keyOf}
        drawing={DRAWING}
        loading="Loading conversations…"
        empty={typed ? `No conversations or contacts match “${typed}”` : 'No conversations yet'}
        emptyIcon="chatbubbles-outline"
        footer={
          // Scrolling to the end loads more rows. This button is for a filtered list that is too
          // short to scroll.
          hasMore && (
            <Pressable
              role="button"
              disabled={loading}
              style={styles.more}
              onPress={inbox.loadMore}
            >
              <Text style={uiStyles.centredText}>{loading ? 'Loading more…' : 'Load more'}</Text>
            </Pressable>
          )
        }
        renderRow={(row) =>
          'conv' in row ? (
            <ConversationRow conv={row.conv} onPress={open} />
          ) : (
            <ContactStartRow contact={row.contact} onPress={start} />
          )
        }
      />
    </Screen>
  );
}

/**
 * The prefixes keep conversation 5 and contact 5 apart. A conversation without an id is known by
 * its phone number.
 */
const keyOf = (row: Row) =>
  'conv' in row ? `conv-${row.conv.id || row.conv.contactPhone}` : `ct-${row.contact.id}`;

/**
 * Defined once outside the component, so each render passes the same object. A threshold of 0.6
 * asks for more rows early: in a list 800 points high, 480 points before its end.
 */
const DRAWING = {
  initialNumToRender: 15,
  maxToRenderPerBatch: 20,
  windowSize: 11,
  onEndReachedThreshold: 0.6,
};

const styles = StyleSheet.create({ more: { padding: 16 } });
