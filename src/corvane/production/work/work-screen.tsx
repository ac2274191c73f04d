/*
 * Keeps the key of the chosen view in state and renders the component that belongs to it below the
 * switch.
 */
import { useState } from 'react';

import { Header } from '@/corvane/kit/ui/header';
import { Screen } from '@/corvane/kit/ui/screen';
import { Segmented } from '@/corvane/kit/ui/segmented';
import { OrdersList } from '@/corvane/production/orders/orders-list';

import { CalendarTab } from './calendar-tab';
import { CheckinTab } from './checkin-tab';
import { TasksTab } from './tasks-tab';

/**
 * `as const` keeps the keys as literals, so the state accepts just these keys and the lookup by
 * key can't miss.
 */
const VIEWS = [
  { key: 'orders', label: 'Orders', Content: OrdersList },
  { key: 'tasks', label: 'Tasks', Content: TasksTab },
  { key: 'calendar', label: 'Calendar', Content: CalendarTab },
  { key: 'checkin', label: 'Check-in', Content: CheckinTab },
] as const;

/** The "Production" screen, which switches between orders, tasks, calendar and time clock. */
export function WorkScreen() {
  const [shown, setShown] = useState<(typeof VIEWS)[number]['key']>('orders');
  // Another view is another component type, so React unmounts the old one. Its local state is
  // lost, and the calendar scrolls to its starting day again when reopened.
  const { Content } = VIEWS.find(({ key }) => key === shown)!;
  return (
    <Screen>
      <Header title="Production" />
      <Segmented options={VIEWS} value={shown} onChange={setShown} />
      <Content />
    </Screen>
  );
}
