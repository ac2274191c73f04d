/*
 * Shows the dashboard's content below a titled header, leaving the bottom padding at its default.
 */
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { DashboardBody } from './dashboard-body';

export function DashboardScreen() {
  return (
    <Screen>
      <ScreenHeader title="Dashboard" />
      <DashboardBody />
    </Screen>
  );
}
