/*
 * Draws a bell button with the count of unread notifications and hands that count to the app
 * icon's badge. The count is read again when the screen comes to the front and once a minute after
 * that. A press opens the list of notifications.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useInFront } from '@/core/navigation/use-in-front';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { setBadgeCount } from '@/corvane/live/push/business-push';

import { fetchUnreadCount } from './notifications-api';

const EVERY_MINUTE = 60_000;

/**
 * The button that opens the notifications. Shows the number of unread ones, also on the app's icon.
 */
export function NotificationBell({ color = colors.text }: { color?: string }) {
  const router = useRouter();
  const inFront = useInFront();
  const { data: count, refetch } = useFetched(['unread notifications'], fetchUnreadCount, '');
  // An effect event calls the latest `refetch` without being a dependency, so a new render doesn't
  // restart the timer.
  const readAgain = useEffectEvent(() => refetch(true));
  // Keep polling while other screens are in front: the app icon's badge shows the count too.
  useEffect(() => {
    if (inFront) readAgain();
    const timer = setInterval(() => readAgain(), EVERY_MINUTE);
    return () => clearInterval(timer);
  }, [inFront]);
  useEffect(() => {
    // Zero is passed on too. Only null, when there is no count yet, leaves the icon's badge as it
    // is.
    if (count !== null) setBadgeCount(count);
  }, [count]);

  // A plain `count &&` would render a bare 0 outside a Text, which React Native rejects. 99 shows
  // as "99", 100 as "99+".
  return (
    <View>
      <IconButton
        icon="notifications-outline"
        label="Notifications"
        color={color}
        onPress={() => router.push('/notifications')}
      />
      {!!count && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count > 99 ? '99+' : count}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    left: 21,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: colors.danger,
    pointerEvents: 'none',
  },
  count: { fontFamily: fonts.semibold, fontSize: 10, lineHeight: 14, color: colors.text },
});
