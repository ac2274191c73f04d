import type { ComponentType } from 'react';

import type { Tab } from '@/corvane/kit/ui/tab-row';
import { PaymentsTab } from '@/corvane/records/order-payments/payments-tab';

import type { OrderTabProps } from './order-tab';
import { WorkOrdersTab } from '../work-orders/order-work-orders-tab';
import { TeamTab } from './team/team-tab';

type OrderTab = Tab & {
  Content: ComponentType<OrderTabProps>;
  /** False for a tab that scrolls by itself. */
  scrolls?: boolean;
};

/** The parts of an order, as its tabs show them. */
export const ORDER_TABS: readonly OrderTab[] = [
  { key: 'team', label: 'Team', Content: TeamTab, scrolls: false },
  { key: 'payments', label: 'Payments', Content: PaymentsTab },
  { key: 'workOrders', label: 'Work Orders', Content: WorkOrdersTab },
];
