import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { RefreshControl } from '@/core/device/refresh-control';
import { useDebounce } from '@/core/query/use-debounce';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useOnReturn } from '@/corvane/kit/navigation/use-on-return';
import { tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { refreshLook } from '@/corvane/kit/ui/refresh-look';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { Contact } from '@/corvane/records/contacts/contact';

import { ContactStartRow, ConversationRow } from './conversation-row';
import { isUnreadConv, matchesChannel, type PhoneConversation } from './conversations';
import { findContacts, withoutConversation } from './new-contacts';
import { ThreadFilters } from './thread-filters';
import { contactHref, conversationHref, newMessageHref } from './thread-link';
import { useCommunications } from './use-communications';

type Row = { conv: PhoneConversation } | { contact: Contact };

/** Everybody who writes to the firm's numbers, or calls them. */
export function CommunicationsScreen() {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  const [channel, setChannel] = useState('');
  const [status, setStatus] = useState('');
  const search = useDebounce(typed.trim());
  const inbox = useCommunications(search);
  const { conversations, companyNumbers, loading, refreshing, error, hasMore, markRead } = inbox;
  // What was just written to somebody stands here at once.
  useOnReturn(() => void inbox.refetch(true));
  const { found } = useLookup(search, findContacts, { delay: 0 });
  const from = companyNumbers[0]?.phone_number;

  const shown = conversations.filter(
    (conv) =>
      matchesChannel(conv, channel) && (!status || isUnreadConv(conv) === (status === 'unread')),
  );
  const strangers = withoutConversation(found ?? [], conversations);
  const rows: Row[] = [
    ...shown.map((conv) => ({ conv })),
    ...strangers.map((contact) => ({ contact })),
  ];

  const open = (conv: PhoneConversation) => {
    if (conv.contactPhone) markRead(conv.contactPhone, conv.companyNumber);
    router.push(conversationHref(conv));
  };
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
      {loading && !conversations.length ? (
        <Loading label="Loading conversations…" />
      ) : error && !conversations.length ? (
        <ErrorView message={error} onRetry={inbox.refetch} />
      ) : (
        <FlatList
          data={rows}
          keyExtractor={keyOf}
          renderItem={({ item }) =>
            'conv' in item ? (
              <ConversationRow conv={item.conv} onPress={open} />
            ) : (
              <ContactStartRow contact={item.contact} onPress={start} />
            )
          }
          initialNumToRender={15}
          maxToRenderPerBatch={20}
          windowSize={11}
          onEndReached={inbox.loadMore}
          onEndReachedThreshold={0.6}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={[styles.content, rows.length > 0 && styles.rows]}
          refreshControl={
            <RefreshControl
              {...refreshLook}
              refreshing={refreshing}
              onRefresh={() => void inbox.refetch()}
            />
          }
          ListEmptyComponent={
            <Empty
              icon="chatbubbles-outline"
              label={
                typed ? `No conversations or contacts match “${typed}”` : 'No conversations yet'
              }
            />
          }
          ListFooterComponent={
            // A filter may leave too few rows to scroll, which would load the next ones.
            hasMore ? (
              <Pressable
                role="button"
                disabled={loading}
                style={styles.more}
                onPress={inbox.loadMore}
              >
                <Text style={uiStyles.centredText}>{loading ? 'Loading more…' : 'Load more'}</Text>
              </Pressable>
            ) : null
          }
        />
      )}
    </Screen>
  );
}

const keyOf = (row: Row) =>
  'conv' in row ? `conv-${row.conv.id || row.conv.contactPhone}` : `ct-${row.contact.id}`;

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  rows: { paddingBottom: tabBarSpace },
  more: { padding: 16 },
});
