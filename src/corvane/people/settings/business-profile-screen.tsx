import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { BusinessProfileSection } from './business-profile-section';

export function BusinessProfileScreen() {
  return (
    <Screen>
      <ScreenHeader title="Business Profile" fallbackHref="/settings" />
      <BusinessProfileSection />
    </Screen>
  );
}
