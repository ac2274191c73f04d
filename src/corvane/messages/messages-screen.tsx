/*
 * Joins the chats from `useChats` with the archived set from `useArchivedChats`, and
 * `visibleChats` narrows them by filter and search to the rows shown. The filter is one state
 * shared by the chips, the tabs, the empty text and what a row's archive action does. Opening a
 * row pushes the chat route, and a room made in the modal triggers a full `refresh`, which brings
 * it into the list.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Conversation } from '@/corvane/chat/conversation-list';
import type { IconName } from '@/corvane/icons/icon';
import { useRouter } from '@/corvane/navigation/router';
import { spacing } from '@/corvane/theme/tokens';
import { Button } from '@/corvane/ui/button';
import { FilterChips } from '@/corvane/ui/filter-chips';
import { Header } from '@/corvane/ui/header';
import { Pill } from '@/corvane/ui/pill';
import { RowList } from '@/corvane/ui/row-list';
import { Screen } from '@/corvane/ui/screen';
import { SearchBar } from '@/corvane/ui/search-bar';
import { text } from '@/corvane/ui/styles';

import { countChats, isUnread, visibleChats, type ChatFilter } from './chat-list';
import { ChatRow } from './chat-row';
import { ChatTabs } from './chat-tabs';
import { CreateRoomModal } from './create-room-modal';
import { useArchivedChats } from './use-archived-chats';
import { useChats } from './use-chats';

/** Every chat with the team, with customers and about orders, the latest first. */
export function MessagesScreen() {
  const router = useRouter();
  // What is left after taking `rows` out (loading, refreshing, error, refresh) is spread into the
  // list's props below, with the filtered `items` added, so those names must match what `RowList`
  // expects.
  const { rows, ...chats } = useChats();
  const { count, isArchived, archive, unarchive } = useArchivedChats();
  const [search, setSearch] = useState('');
  // Chips and tabs write the same value, so choosing one replaces the other. Pressing the active
  // chip again goes back to 'all'.
  const [filter, setFilter] = useState<ChatFilter>('all');
  const [creating, setCreating] = useState(false);

  const archivedView = filter === 'archived';
  // Counted over all rows and not over `shown`, so typing in the search bar doesn't change the
  // numbers.
  const counts = countChats(rows, isArchived);
  const unread = rows.filter(isUnread).length;
  const shown = visibleChats(rows, filter, search, isArchived);

  // Route params are strings, hence `String(id)`. `image` is left out altogether when there is
  // none, so the chat screen gets no empty param.
  const open = ({ id, kind, category, name, image }: Conversation) =>
    router.push({
      pathname: '/chat/[id]',
      params: { id: String(id), kind, category, name, ...(image && { image }) },
    });

  return (
    <Screen>
      <Header title="Chats" right={unread > 0 && <Pill label={`${unread} unread`} />} />
      <RowList
        list={{ ...chats, items: shown }}
        keyOf={({ key }) => key}
        loading="Loading chats…"
        empty={emptyLabel(filter, search)}
        emptyIcon={EMPTY_ICONS[filter] ?? 'chatbubbles-outline'}
        headerStays
        header={
          <>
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
          </>
        }
        footer={
          shown.length > 0 && (
            <View style={styles.footer}>
              <Text style={text.muted}>{`${shown.length} shown`}</Text>
            </View>
          )
        }
        renderRow={(chat) => (
          <ChatRow
            conversation={chat}
            archivedView={archivedView}
            onPress={() => open(chat)}
            onArchive={() => (archivedView ? unarchive : archive)(chat.key)}
          />
        )}
      />
      <CreateRoomModal
        visible={creating}
        onClose={() => setCreating(false)}
        onCreated={chats.refresh}
      />
    </Screen>
  );
}

/**
 * Filters without an entry, such as 'all' or 'rooms', fall back to the chat bubbles icon.
 */
const EMPTY_ICONS: Partial<Record<ChatFilter, IconName>> = {
  archived: 'archive-outline',
  unread: 'checkmark-done-outline',
};

/**
 * The search is tested first, because it can empty any filter: searching “bob” among archived
 * chats says that nothing matches “bob”, not that the archive is empty.
 */
function emptyLabel(filter: ChatFilter, search: string): string {
  if (search) return `No chats match “${search}”`;
  if (filter === 'archived') return 'No archived chats';
  return filter === 'unread' ? 'No unread chats' : 'No conversations yet';
}

const styles = StyleSheet.create({
  newRoom: { margin: spacing.lg, marginBottom: spacing.xs },
  footer: { alignItems: 'center', padding: spacing.lg },
});
