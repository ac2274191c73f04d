import type { ComponentType } from 'react';

import type { Tab } from '@/corvane/kit/ui/tab-row';
import { PaymentsTab } from '@/corvane/records/order-payments/payments-tab';

import { ContactTab } from './contact-tab';
import { DocumentsTab } from './documents-tab';
import type { OrderTabProps } from './order-tab';

type OrderTab = Tab & {
  Content: ComponentType<OrderTabProps>;
  /** False for a tab that scrolls by itself. */
  scrolls?: boolean;
};

/** The parts of an order, as its tabs show them. */
export const ORDER_TABS: readonly OrderTab[] = [
  { key: 'contact', label: 'Contact', Content: ContactTab },
  { key: 'documents', label: 'Documents', Content: DocumentsTab },
  { key: 'payments', label: 'Payments', Content: PaymentsTab },
];
