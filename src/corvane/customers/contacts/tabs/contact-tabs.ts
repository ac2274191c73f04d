/*
 * Defines which tabs a contact's profile has, in what order, and which component fills each one.
 * Every component takes the same props, so the profile can render the chosen tab without knowing
 * which it is. To add a tab, write a component for `ContactTabProps` and add an entry with its own
 * key.
 */
import type { ComponentType } from 'react';

import type { Tab } from '@/corvane/kit/ui/tab-row';

import { ActivityTab } from './activity-tab';
import { CalendarTab } from './calendar-tab';
import { ContactTab } from './contact-tab';
import { DocumentsTab } from './documents-tab';
import { EstimatesTab } from './estimates-tab';
import { OpportunitiesTab } from './opportunities-tab';
import { OrdersTab } from './orders-tab';
import { PaymentsTab } from './payments-tab';
import type { ContactTabProps } from './tab-props';
import { TasksTab } from './tasks-tab';

/**
 * Leaving out `scrolls` means the content brings its own scrolling, as the `RowList` in the
 * activity, estimates and calendar tabs does. Setting it for such a tab would nest one scrolling
 * view in another.
 */
type ContactTabEntry = Tab & {
  Content: ComponentType<ContactTabProps>;
  /** Whether the profile scrolls the tab's content. Lists scroll by themselves. */
  scrolls?: boolean;
};

/** The tabs of a contact's profile, in display order. */
export const CONTACT_TABS: readonly ContactTabEntry[] = [
  { key: 'contact', label: 'Contact', Content: ContactTab, scrolls: true },
  { key: 'activity', label: 'Activity', Content: ActivityTab },
  { key: 'opportunities', label: 'Opportunities', Content: OpportunitiesTab },
  { key: 'estimates', label: 'Estimates', Content: EstimatesTab },
  { key: 'orders', label: 'Orders', Content: OrdersTab },
  { key: 'tasks', label: 'Tasks', Content: TasksTab },
  { key: 'calendar', label: 'Calendar', Content: CalendarTab },
  { key: 'documents', label: 'Documents', Content: DocumentsTab, scrolls: true },
  { key: 'payments', label: 'Payments', Content: PaymentsTab, scrolls: true },
];
