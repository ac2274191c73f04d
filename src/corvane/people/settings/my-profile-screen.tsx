import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { MyProfileSection } from './my-profile-section';

export function MyProfileScreen() {
  return (
    <Screen>
      <ScreenHeader title="My Profile" fallbackHref="/settings" />
      <MyProfileSection />
    </Screen>
  );
}
