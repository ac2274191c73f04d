/*
 * Shows the dashboard's body under a titled header, as a screen of its own.
 */
import { Screen } from '@/corvane/ui/screen';
import { ScreenHeader } from '@/corvane/ui/screen-header';

import { DashboardBody } from './dashboard-body';

export function DashboardScreen() {
  return (
    <Screen>
      <ScreenHeader title="Dashboard" />
      <DashboardBody />
    </Screen>
  );
}
