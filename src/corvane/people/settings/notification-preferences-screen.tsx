import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { NotificationsSection } from './notifications-section';

export function NotificationPreferencesScreen() {
  return (
    <Screen>
      <ScreenHeader title="Notifications" fallbackHref="/settings" />
      <NotificationsSection />
    </Screen>
  );
}
