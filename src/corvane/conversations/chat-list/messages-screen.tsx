import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { DialerModal } from '@/corvane/conversations/calls/dialer-modal';
import { useNewContacts } from '@/corvane/conversations/customer-threads/use-new-contacts';
import type { Conversation } from '@/corvane/conversations/team-chats/conversation-list';
import type { IconName } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Pill } from '@/corvane/kit/ui/pill';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { text } from '@/corvane/kit/ui/styles';

import { countChats, isUnread, showsCustomers, visibleChats, type ChatFilter } from './chat-list';
import { ChatListItem } from './chat-list-item';
import { ChatTabs } from './chat-tabs';
import { CreateRoomModal } from './create-room-modal';
import { newContactRow } from './customer-rows';
import { useArchivedChats } from './use-archived-chats';
import { useChats } from './use-chats';

/** Every chat with the team, with customers and about orders, the latest first. */
export function MessagesScreen() {
  const router = useRouter();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<ChatFilter>('all');
  const [creating, setCreating] = useState(false);
  const [dialing, setDialing] = useState(false);

  const archivedView = filter === 'archived';
  const asked = useDebounce(search.trim());
  const { rows, customers, ...chats } = useChats(asked, archivedView);
  const { companyNumbers, conversations, hasMore } = customers;
  const newContacts = useNewContacts(asked, conversations);
  const { count, isArchived, archive, unarchive } = useArchivedChats();

  const counts = countChats(rows, isArchived, customers.total);
  const unread = rows.filter(isUnread).length;
  const from = companyNumbers[0]?.phone_number;
  const isForAnyone = search.trim() !== '' && (filter === 'all' || filter === 'clients');
  const withCustomers = showsCustomers(filter);
  const waits = withCustomers && (customers.loading || search.trim() !== asked);
  // All come at once: the customers' chats would push the others down under a finger.
  const isFirstWait = waits && search === '' && conversations.length === 0;
  const shown = isFirstWait
    ? []
    : [
        ...visibleChats(rows, filter, search, isArchived),
        ...(from && isForAnyone ? newContacts.map((contact) => newContactRow(contact, from)) : []),
      ];

  const open = ({ href, id, kind, category, name, image }: Conversation) =>
    router.push(
      href ?? {
        pathname: '/chat/[id]',
        params: { id: String(id), kind, category, name, ...(image && { image }) },
      },
    );
  const move = archivedView ? unarchive : archive;
  const moveItem = ({ key }: Conversation) => move(key);

  return (
    <Screen>
      <Header
        title="Chats"
        right={
          <View style={styles.right}>
            {unread > 0 && <Pill label={`${unread} unread`} />}
            <IconButton
              icon="call-outline"
              label="Open dialer"
              circled
              onPress={() => setDialing(true)}
            />
          </View>
        }
      />
      <SearchBar value={search} onChangeText={setSearch} placeholder="Search" />
      <FilterChips
        dense
        items={[
          { key: 'unread', label: 'Unread', count: counts.unread || null },
          { key: 'archived', label: 'Archived', count: count || null },
        ]}
        activeKey={filter}
        onSelect={(key) => setFilter(key === filter ? 'all' : (key as ChatFilter))}
      />
      <ChatTabs filter={filter} counts={counts} onSelect={setFilter} />
      {filter === 'rooms' && (
        <Button
          title="New Room"
          kind="secondary"
          icon="add-circle"
          style={styles.newRoom}
          onPress={() => setCreating(true)}
        />
      )}
      <RowList
        view={search ? `search in ${filter}` : filter}
        list={{
          ...chats,
          items: shown,
          loading: chats.loading || waits,
          error: chats.error ?? (withCustomers ? customers.error : null),
          onEndReached: withCustomers ? customers.loadMore : undefined,
        }}
        keyOf={keyOf}
        loading="Loading chats…"
        empty={emptyLabel(filter, search)}
        emptyIcon={EMPTY_ICONS[filter] ?? 'chatbubbles-outline'}
        drawing={DRAWING}
        footer={
          shown.length > 0 && (
            <View style={styles.footer}>
              <Text style={text.muted}>
                {waits && hasMore ? 'Loading more…' : `${shown.length} shown`}
              </Text>
            </View>
          )
        }
        renderRow={(chat) => (
          <ChatListItem
            item={chat}
            archivedView={archivedView}
            onOpen={open}
            onArchiveItem={moveItem}
          />
        )}
      />
      <CreateRoomModal visible={creating} onClose={() => setCreating(false)} />
      <DialerModal
        visible={dialing}
        onClose={() => setDialing(false)}
        companyNumbers={companyNumbers}
        conversations={conversations}
      />
    </Screen>
  );
}

const DRAWING = {
  initialNumToRender: 15,
  maxToRenderPerBatch: 20,
  windowSize: 11,
  onEndReachedThreshold: 0.5,
};

const EMPTY_ICONS: Partial<Record<ChatFilter, IconName>> = {
  archived: 'archive-outline',
  unread: 'checkmark-done-outline',
};

const keyOf = ({ key }: Conversation) => key;

function emptyLabel(filter: ChatFilter, search: string): string {
  if (search) return `No chats match “${search}”`;
  if (filter === 'archived') return 'No archived chats';
  return filter === 'unread' ? 'No unread chats' : 'No conversations yet';
}

const styles = StyleSheet.create({
  right: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  newRoom: { margin: spacing.lg, marginBottom: spacing.xs },
  footer: { alignItems: 'center', padding: spacing.lg },
});
