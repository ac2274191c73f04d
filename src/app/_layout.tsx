import { FeedAhead } from '@/community/feed/feed-ahead';
import { RootLayout } from '@/core/shell/root-layout';
import { TappedNotices } from '@/corvane/home/notices/tapped-notices';

export default function Layout() {
  return (
    <RootLayout>
      <FeedAhead />
      <TappedNotices />
    </RootLayout>
  );
}
