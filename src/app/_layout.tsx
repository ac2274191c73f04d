import { RootLayout } from '@/core/shell/root-layout';
import { TappedNotices } from '@/corvane/home/notices/tapped-notices';

export default function Layout() {
  return (
    <RootLayout>
      <TappedNotices />
    </RootLayout>
  );
}
