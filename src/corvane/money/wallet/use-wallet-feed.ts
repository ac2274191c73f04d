/*
 * Turns the chosen period and offset into a date range, builds the feed within it, then narrows
 * that to the tab. It keeps no choice itself.
 */
import { dayOfKey } from '@/core/dates/day-key';
import { useToday } from '@/core/dates/use-today';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { ofTab, periodRange, walletFeed, type FeedTab, type Period } from './wallet-feed';
import type { PayoutBill } from './wallet-records';

type Choice = {
  workOrders: Partial<WorkOrder>[];
  payoutBills: PayoutBill[];
  period: Period;
  periodOffset: number;
  tab: FeedTab;
};

/** The wallet's transactions for the chosen period and tab. */
export function useWalletFeed({ workOrders, payoutBills, period, periodOffset, tab }: Choice) {
  // If the key gives no day, `undefined` makes `periodRange` fall back to the current time.
  const range = periodRange(period, periodOffset, dayOfKey(useToday()) ?? undefined);
  const feed = walletFeed(workOrders, payoutBills, range);
  return { filteredFeed: ofTab(feed, tab) };
}
