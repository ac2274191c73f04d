import { textOf } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import { isMoneyKnown, numberOf } from '@/corvane/kit/format/money';
import { clockTime, english, labelOf, type ServerTime } from '@/corvane/kit/format/time-labels';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import type { PayoutBill } from './wallet-records';

export const PERIOD_LABELS = [
  { key: 'today', label: 'Today' },
  { key: 'week', label: 'Week' },
  { key: 'month', label: 'Month' },
  { key: 'year', label: 'Year' },
] as const;
export type Period = (typeof PERIOD_LABELS)[number]['key'];

export type FeedTab = 'all' | 'workorders' | 'payouts';

/** A row of the wallet: money earned, or money paid out. */
export type WalletFeedEntry = { id: string; title: string; amount: number; when: string } & (
  | { kind: 'workorder'; status?: string | null; paymentStatus?: string | null }
  | { kind: 'payout'; payoutStatus: string; balanceRemaining: number | null }
);

type Range = { from: Date; to: Date };

/**
 * The period at `offset` from the current one (-1 is the previous), by the device's calendar. `to`
 * is exclusive.
 */
export function periodRange(period: Period, offset: number, now = new Date()): Range {
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()];
  const days = (first: number, count: number): Range => ({
    from: new Date(year, month, first),
    to: new Date(year, month, first + count),
  });
  if (period === 'today') return days(day + offset, 1);
  if (period === 'week') {
    const sinceMonday = (now.getDay() + 6) % 7;
    return days(day - sinceMonday + 7 * offset, 7);
  }
  if (period === 'month') {
    return { from: new Date(year, month + offset), to: new Date(year, month + offset + 1) };
  }
  return { from: new Date(year + offset, 0), to: new Date(year + offset + 1, 0) };
}

/** The wallet's transactions within a period, newest first. */
export function walletFeed(
  workOrders: Partial<WorkOrder>[],
  payoutBills: PayoutBill[],
  { from, to }: Range,
): WalletFeedEntry[] {
  const isIn = (entry: WalletFeedEntry) => {
    const time = timeOf(entry);
    return time !== undefined && time >= from.getTime() && time < to.getTime();
  };
  return [...workOrders.map(workOrderEntry), ...payoutBills.map(payoutEntry)]
    .filter(isIn)
    .sort((one, other) => timeOf(other)! - timeOf(one)!);
}

export function ofTab(feed: WalletFeedEntry[], tab: FeedTab): WalletFeedEntry[] {
  if (tab === 'all') return feed;
  return feed.filter(({ kind }) => kind === (tab === 'payouts' ? 'payout' : 'workorder'));
}

const timeOf = ({ when }: WalletFeedEntry) => parseServerDate(withZone(when))?.getTime();

function workOrderEntry(order: Partial<WorkOrder>, place: number): WalletFeedEntry {
  const when = order.updated_at ?? order.created_at ?? '';
  return {
    kind: 'workorder',
    id: `w-${order.id ?? `${when}-${place}`}`,
    title: order.title ?? `Work Order #${order.id ?? ''}`,
    amount: numberOf(order.estimate_price),
    when,
    status: order.status,
    paymentStatus: order.payment_status,
  };
}

function payoutEntry(bill: PayoutBill): WalletFeedEntry {
  const { id, qb_doc_number: number, balance_remaining: remaining } = bill;
  return {
    kind: 'payout',
    id: `b-${id}`,
    title: number ? `Payout request · #${number}` : 'Payout request',
    // A payout is always negative, whatever sign the server gives it.
    amount: -Math.abs(numberOf(bill.amount)),
    when: bill.created_at ?? bill.txn_date ?? '',
    payoutStatus: bill.status,
    balanceRemaining: isMoneyKnown(remaining) ? Number(remaining) : null,
  };
}

/** Formats a status for display: "in_progress" becomes "In Progress". */
export const prettyStatus = (status: string | null | undefined): string =>
  textOf(status)
    .replaceAll('_', ' ')
    .replace(/\b\w/g, (letter) => letter.toUpperCase());

/** Formats a date as "Mar 5". */
export const formatShortDate = (time: ServerTime): string =>
  labelOf(withZone(time), (date) => english(date, { month: 'short', day: 'numeric' }));

/** Formats a time of day as "2:05 PM". */
export const formatTime = (time: ServerTime): string => labelOf(withZone(time), clockTime);

/** Reads a wallet time without a zone as local time. Elsewhere in the app such a time is UTC. */
function withZone(time: ServerTime): string {
  const text = textOf(time).trim();
  // "0000-00-00 00:00:00" is how a database writes that there is no time.
  const isBare = BARE_TIME.test(text) && parseServerDate(text) !== null;
  return isBare ? new Date(text.replace(' ', 'T')).toISOString() : text;
}

const BARE_TIME = /^\d{4}-\d\d-\d\d[T ]\d\d:\d\d(:\d\d)?$/;
