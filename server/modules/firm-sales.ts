/*
 * Computes the dashboard's figures for a requested period from the firm's offers and receipts. An
 * offer counts by its stage, and a won one also by the days on which it was won, begun and
 * delivered, which tell how far its production has come. The dashboard and its list of collected
 * cash apply the same period and the same test for the store, so that the rows match the sum. The
 * progress of an order is taken as linear in both the dashboard and `producedBetween`.
 */
import { sumOf } from '@/core/format/cents';
import type { DashboardFigures } from '@/corvane/home/dashboard/dashboard-api';

import { checkFields, isDay } from '../answers';
import type { Books } from '../books';
import type { Offer } from '../books/firm-sales';
import { day, daysAfter, FIRM_ZONE } from '../clock';
import type { Api, Ctx } from '../types';
import { onlyWithAmounts, seesAmounts } from './role-permissions';

/**
 * The workstation whose receipts are counted. It is compared as text, because query parameters are
 * strings.
 */
const STORE = 4;

export const seed = ({ firm }: Books) => firm.sales;

/** The requested period: its last day, and a function that checks whether a date is in it. */
function periodOf(c: Ctx) {
  const { startDate = '', endDate = '' } = c.req.query();
  // The dates are checked first because `within` compares them as plain strings.
  checkFields({
    startDate: !isDay(startDate) && 'The start date is not a valid date.',
    endDate: !isDay(endDate) && 'The end date is not a valid date.',
  });
  // Both ends belong to the period: 1 to 31 March includes receipts of the 1st and of the 31st.
  return { endDate, within: (date: string) => startDate <= date && date <= endDate };
}

const valueOf = (offers: Offer[]) => sumOf(offers.map(({ total }) => total));

export function paths(api: Api) {
  api.get('/admin/dashboard', (c) => {
    const { offers, receipts } = c.get('world').firmSales;
    const { within, endDate } = periodOf(c);
    const stage = (name: Offer['stage']) => offers.filter((offer) => offer.stage === name);
    // On the dashboard, an order without a payment still counts as an approved estimate.
    const paidFor = new Set(receipts.map(({ order_id }) => order_id));
    // A won order leaves this group with its first receipt, however small the amount.
    const isDue = ({ stage: name, order }: Offer) =>
      name === 'approved' || (name === 'won' && !paidFor.has(order));
    const today = day(0, FIRM_ZONE);
    // A period that ends in the future is cut off at today, so progress isn't counted in advance.
    // For a past period, the figures show the state on its last day.
    const end = endDate < today ? endDate : today;
    // An order is open from the day it is won until the day before its delivery. This also keeps
    // `shareDone` below 1 for the orders in `begun`.
    const open = stage('won').filter(({ won, delivered }) => won <= end && end < delivered);
    const begun = open.filter((offer) => offer.begun <= end);
    // For another workstation the list stays empty, so the collected cash is 0. It is null only
    // for those who may not see amounts.
    const atStore = c.req.query('workstationId') === String(STORE);
    const paid = atStore ? receipts.filter((receipt) => within(receipt.day)) : [];
    // The backlog is the open work that hasn't begun: with 100,000 open and 60,000 of it begun, it
    // is 40,000.
    const figures: DashboardFigures = {
      salesKpis: { closedDealsValue: valueOf(stage('won').filter(({ won }) => within(won))) },
      storeMetrics: {
        cashCollectedPeriod: seesAmounts(c) ? sumOf(paid.map(({ amount }) => amount)) : null,
      },
      factoryMetrics: {
        productionBacklog: valueOf(open) - valueOf(begun),
        wipValue: sumOf(begun.map((offer) => offer.total * shareDone(offer, end))),
      },
      productionValue: valueOf(begun),
      productionCount: begun.length,
      pendingEstimatesValue: valueOf(stage('sent').filter(({ sent }) => within(sent))),
      approvedEstimatesValue: valueOf(offers.filter(isDue).filter(({ sent }) => within(sent))),
    };
    return c.json({ data: figures });
  });

  api.get('/admin/dashboard/store-metric/cash-collected', (c) => {
    onlyWithAmounts(c);
    const { within } = periodOf(c);
    const atStore = c.req.query('workstationId') === String(STORE);
    const rows = c.get('world').firmSales.receipts.filter((row) => atStore && within(row.day));
    return c.json({ data: { rows: rows.map(({ day: _, ...receipt }) => receipt) } });
  });
}

/**
 * For an order begun on 1 March and delivered on 11 March, the share on 4 March is 3 / 10 = 0.3.
 * Days outside this span give values below 0 or above 1, so a caller must select or clamp. The two
 * dates must differ, or the division is by zero.
 */
function shareDone({ begun, delivered }: Offer, end: string) {
  const [from, to, now] = [begun, delivered, end].map((date) => Date.parse(date));
  return (now! - from!) / (to! - from!);
}

/** The value of the production from `first` to `last`, computed from each order's progress. */
export function producedBetween(offers: Offer[], first: string, last: string): number {
  // Progress is measured from the evening before, so that the first day counts too. In the example
  // of 1 to 11 March, an order of 1,000 adds 300 for the period from 2 to 4 March.
  const before = daysAfter(first, -1);
  // Clamping makes orders outside the period add nothing: one not yet begun gives 0 − 0, one
  // delivered earlier 1 − 1.
  const doneBy = (offer: Offer, date: string) => Math.min(1, Math.max(0, shareDone(offer, date)));
  const won = offers.filter(({ stage }) => stage === 'won');
  return sumOf(won.map((offer) => offer.total * (doneBy(offer, last) - doneBy(offer, before))));
}
