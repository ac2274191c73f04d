/*
 * Pairs each tab's key and label with the component that draws it. The order screen finds the
 * active entry by its key, renders `Content` with the order, its files and its id, and passes
 * `scrolls` on to the tab frame. Keys must be unique, because the lookup stops at the first match.
 */
import type { ComponentType } from 'react';

import type { Tab } from '@/corvane/kit/ui/tab-row';

import { ContactTab } from './contact-tab';
import { DocumentsTab } from './documents-tab';
import type { OrderTabProps } from './order-tab';
import { PaymentsTab } from './payments/payments-tab';
import { WorkOrdersTab } from '../work-orders/order-work-orders-tab';
import { OrderProfileTab } from './profile/order-profile-tab';
import { ProposalTab } from './proposal/proposal-tab';
import { TeamTab } from './team/team-tab';

/**
 * Every `Content` is given all of OrderTabProps, but a component may declare only the props it
 * uses, as ContactTab does with `order`.
 */
type OrderTab = Tab & {
  Content: ComponentType<OrderTabProps>;
  /** False if the tab's content has a scroll view of its own. */
  scrolls?: boolean;
};

/** The tabs of an order's screen. */
export const ORDER_TABS: readonly OrderTab[] = [
  { key: 'orderProfile', label: 'Order Profile', Content: OrderProfileTab },
  { key: 'contact', label: 'Contact', Content: ContactTab },
  { key: 'team', label: 'Team', Content: TeamTab, scrolls: false },
  { key: 'documents', label: 'Documents', Content: DocumentsTab },
  { key: 'proposal', label: 'Proposal', Content: ProposalTab },
  { key: 'payments', label: 'Payments', Content: PaymentsTab },
  { key: 'workOrders', label: 'Work Orders', Content: WorkOrdersTab },
];
