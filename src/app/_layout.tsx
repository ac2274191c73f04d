/*
 * Wraps the app's routes in `RootLayout`. Two further components are its children, not routes of
 * their own.
 */
import { FeedAhead } from '@/community/feed/feed-ahead';
import { RootLayout } from '@/core/shell/root-layout';
import { TappedNotifications } from '@/corvane/home/notifications/tapped-notifications';

export default function Layout() {
  return (
    <RootLayout>
      <FeedAhead />
      <TappedNotifications />
    </RootLayout>
  );
}
