/*
 * Puts together the chat screen: search, filters, the list itself, and the modals for a new room
 * and for dialling. The search text and the filter are held here and go into useShownChats, which
 * returns the rows to draw and the counts for the chips and tabs. A press on a row opens its
 * thread, and a swipe goes to the hook's `move`.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { DialerModal } from '@/corvane/conversations/calls/dialer-modal';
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

import type { ChatFilter } from './chat-list';
import { ChatListItem } from './chat-list-item';
import { ChatTabs } from './chat-tabs';
import { CreateRoomModal } from './create-room-modal';
import { useShownChats } from './use-shown-chats';

/** Every chat with the team, with customers and about orders, the latest first. */
export function MessagesScreen() {
  const router = useRouter();
  const [search, setSearch] = useState('');
  // The chips and the tabs share this one value, so choosing one deselects the other. Pressing the
  // active chip again returns to "all".
  const [filter, setFilter] = useState<ChatFilter>('all');
  const [creating, setCreating] = useState(false);
  const [dialing, setDialing] = useState(false);

  // What remains in `chats` is used further down: `move` for the archive swipe and `loadsMore` for
  // the footer.
  const { list, counts, unread, companyNumbers, conversations, ...chats } = useShownChats(
    search,
    filter,
  );

  // Customer rows bring their own link. Other rows open the chat route, which gets what it needs
  // as params, and a null image is left out of them rather than passed on.
  const open = ({ href, id, kind, category, name, image }: Conversation) =>
    router.push(
      href ?? {
        pathname: '/chat/[id]',
        params: { id: String(id), kind, category, name, ...(image && { image }) },
      },
    );

  // A count of 0 is turned into null for the chips. The list's `view` changes when a search begins
  // or ends or the filter changes, but not with each letter: "t" and "ta" under "all" both give
  // "search in all".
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
          { key: 'archived', label: 'Archived', count: counts.archived || null },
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
        list={list}
        keyOf={keyOf}
        loading="Loading chats…"
        empty={emptyLabel(filter, search)}
        emptyIcon={EMPTY_ICONS[filter] ?? 'chatbubbles-outline'}
        drawing={DRAWING}
        footer={
          list.items.length > 0 && (
            <View style={styles.footer}>
              <Text style={text.muted}>
                {chats.loadsMore ? 'Loading more…' : `${list.items.length} shown`}
              </Text>
            </View>
          )
        }
        renderRow={(chat) => (
          <ChatListItem
            item={chat}
            archivedView={filter === 'archived'}
            onOpen={open}
            onArchiveItem={chats.move}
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

/**
 * Kept outside the component so that each render passes the same object.
 */
const DRAWING = {
  initialNumToRender: 15,
  maxToRenderPerBatch: 20,
  windowSize: 11,
  onEndReachedThreshold: 0.5,
};

/**
 * Filters without an entry fall back to the chat bubbles.
 */
const EMPTY_ICONS: Partial<Record<ChatFilter, IconName>> = {
  archived: 'archive-outline',
  unread: 'checkmark-done-outline',
};

/**
 * The id would not do as a key: a new contact and a phone conversation both use the phone number
 * as id, while their keys differ by prefix.
 */
const keyOf = ({ key }: Conversation) => key;

/**
 * The search is checked first, because under a filter that does have chats, "No archived chats"
 * would be wrong when just the search found nothing.
 */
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
