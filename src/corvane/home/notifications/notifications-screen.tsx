/*
 * Lists the notifications with chips to filter them and a button that marks them all as read. The
 * chosen filter is the screen's only state of its own; `useNotifications` turns it into rows and
 * supplies the actions. Tapping a row marks it as read and then opens the record it is about.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { useOpenRoute } from '@/corvane/kit/navigation/use-open-route';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { BusinessNotification } from './notification';
import { routeForNotification } from './notification-route';
import { NotificationRow } from './notification-row';
import { useNotifications, type NotificationFilter } from './use-notifications';

/**
 * `onSelect` casts the chosen key to `NotificationFilter`. That holds as long as the chips come
 * from this list, whose keys have that type.
 */
const FILTERS: { key: NotificationFilter; label: string }[] = [
  { key: 'all', label: 'All' },
  { key: 'unread', label: 'Unread' },
  { key: 'read', label: 'Read' },
];

export function NotificationsScreen() {
  const openRoute = useOpenRoute();
  const [filter, setFilter] = useState<NotificationFilter>('all');
  // `markingAll` disables the button, so a second press can't start the same job while the first
  // is under way.
  const { rows, markRead, markAllRead, markingAll, remove } = useNotifications(filter);

  // Marking doesn't wait for the server, so the route opens without delay. A notification without
  // a route is still marked, and the list stays open.
  const open = (item: BusinessNotification) => {
    markRead(item);
    const route = routeForNotification(item);
    if (route) openRoute(route);
  };

  return (
    <Screen>
      <ScreenHeader
        title="Notifications"
        fallbackHref="/"
        right={
          <Pressable
            role="button"
            aria-busy={markingAll}
            disabled={markingAll}
            hitSlop={12}
            style={({ pressed }) => (pressed || markingAll) && uiStyles.pressed}
            onPress={() => void markAllRead()}
          >
            <Text style={styles.markAll} numberOfLines={1}>
              Mark all
            </Text>
          </Pressable>
        }
      />
      <FilterChips
        items={FILTERS}
        activeKey={filter}
        onSelect={(key) => setFilter(key as NotificationFilter)}
      />
      <RowList
        list={rows}
        loading="Loading notifications…"
        empty="No notifications"
        emptyIcon="notifications-off-outline"
        bottomSpace={spacing.xxl}
        renderRow={(item) => (
          <NotificationRow
            item={item}
            onPress={() => open(item)}
            onDelete={() => void remove(item)}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  markAll: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.text },
});
