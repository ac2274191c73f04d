/*
 * Shows one of three time-tracking views under a shared header and switches between them with a
 * segmented control. The chosen key is this screen's state, and only the matching tab is mounted,
 * so what a tab keeps in its own state, such as a search text or page, is lost on a switch.
 */
import { useState } from 'react';

import { useAuth } from '@/corvane/kit/session/use-auth';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Segmented } from '@/corvane/kit/ui/segmented';

import { LiveMapTab } from './live-map-tab';
import { MyClockTab } from './my-clock-tab';
import { TimesheetsTab } from './timesheets-tab';

/**
 * `as const` keeps the keys as literal types, from which the type of the `tab` state is derived.
 */
const TABS = [
  { key: 'clock', label: 'My Clock' },
  { key: 'timesheets', label: 'Timesheets' },
  { key: 'map', label: 'Live Map' },
] as const;

export function TimeTrackingScreen() {
  const { user } = useAuth();
  const [tab, setTab] = useState<(typeof TABS)[number]['key']>('clock');

  return (
    <Screen>
      <ScreenHeader title="Time Tracking" fallbackHref="/" />
      <Segmented options={TABS} value={tab} onChange={setTab} />
      {tab === 'clock' && <MyClockTab user={user} />}
      {tab === 'timesheets' && <TimesheetsTab />}
      {tab === 'map' && <LiveMapTab />}
    </Screen>
  );
}
