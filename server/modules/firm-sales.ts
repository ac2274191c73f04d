import type { DashboardFigures, MetricReceipt } from '@/corvane/home/dashboard-api';

import { checkFields, isDay } from '../answers';
import { day, instant } from '../clock';
import { luckOf, type Luck } from '../luck';
import type { Api, Ctx } from '../types';
import { seed as seedPlaces } from './places';

const ZONE = 'America/Chicago';
const STORE = 4;
/** The order that the firm is busy with now; older ones count down from it. */
const NEWEST_ORDER = 1042;

/** What a customer was offered, and what came of it. Days are written YYYY-MM-DD. */
type Deal = {
  customer: string;
  total: number;
  sent: string;
  stage: 'sent' | 'approved' | 'won';
  /** Of a deal that was won: its order, and when it was won, begun and delivered. */
  order: number | null;
  won: string;
  begun: string;
  delivered: string;
};

type Receipt = MetricReceipt & { amount: number; day: string };

export function seed() {
  const luck = luckOf('firm sales');
  const customers = seedPlaces().map(({ google_business_name }) => google_business_name!);
  const deals: Deal[] = [];
  // Some thirteen months, an offer every other day, the newest first.
  for (let age = 1; age < 400; age += luck.whole(1, 4)) {
    deals.push(makeDeal(luck, customers[deals.length % customers.length]!, age));
  }
  const won = deals.filter(({ stage }) => stage === 'won').sort((a, b) => (a.won < b.won ? 1 : -1));
  won.forEach((deal, i) => (deal.order = NEWEST_ORDER - i));
  return { deals, receipts: won.flatMap(receiptsOf).sort((a, b) => (a.day < b.day ? 1 : -1)) };
}

function makeDeal(luck: Luck, customer: string, age: number): Deal {
  const at = (later: number) => day(later - age, ZONE);
  const answered = luck.whole(1, 8);
  const waits = luck.happens(age < 14 ? 0.4 : 0.1);
  const stage = age < 5 || luck.happens(0.25) ? 'sent' : waits ? 'approved' : 'won';
  return {
    customer,
    total: luck.whole(3, 24) * luck.pick([685, 740, 865, 920]),
    sent: at(0),
    stage: stage === 'won' && answered >= age ? 'approved' : stage,
    order: null,
    won: at(answered),
    begun: at(answered + luck.whole(5, 12)),
    delivered: at(answered + luck.whole(28, 45)),
  };
}

/** Half is paid when an order is placed, the rest when it is delivered. */
function receiptsOf({ order, customer, total, won, delivered }: Deal): Receipt[] {
  const half = Math.round(total / 2);
  const today = day(0, ZONE);
  return [
    { day: won, status: 'Deposit', amount: half, part: 1 },
    { day: delivered, status: 'Balance', amount: total - half, part: 2 },
  ]
    .filter((receipt) => receipt.day < today)
    .map(({ part, ...receipt }) => ({
      ...receipt,
      receipt_id: Number(order) * 10 + part,
      client_name: customer,
      order_id: order,
      paid_at: instant(receipt.day, '15:30:00', ZONE),
    }));
}

/** The days that are asked for, as a test of others. */
function periodOf(c: Ctx) {
  const { startDate = '', endDate = '' } = c.req.query();
  checkFields({
    startDate: !isDay(startDate) && 'The start date is not a valid date.',
    endDate: !isDay(endDate) && 'The end date is not a valid date.',
  });
  return { endDate, within: (date: string) => startDate <= date && date <= endDate };
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
const valueOf = (deals: Deal[]) => sum(deals.map(({ total }) => total));

export function paths(api: Api) {
  api.get('/admin/dashboard', (c) => {
    const { deals, receipts } = c.get('world').firmSales;
    const { within, endDate } = periodOf(c);
    const stage = (name: Deal['stage']) => deals.filter((deal) => deal.stage === name);
    const today = day(0, ZONE);
    const end = endDate < today ? endDate : today;
    const open = stage('won').filter(({ won, delivered }) => won <= end && end < delivered);
    const begun = open.filter((deal) => deal.begun <= end);
    const atStore = c.req.query('workstationId') === String(STORE);
    const paid = atStore ? receipts.filter((receipt) => within(receipt.day)) : [];
    const figures: DashboardFigures = {
      salesKpis: { closedDealsValue: valueOf(stage('won').filter(({ won }) => within(won))) },
      storeMetrics: { cashCollectedPeriod: sum(paid.map(({ amount }) => amount)) },
      factoryMetrics: {
        productionBacklog: valueOf(open) - valueOf(begun),
        wipValue: sum(begun.map((deal) => deal.total * shareDone(deal, end))),
      },
      productionValue: valueOf(begun),
      productionCount: begun.length,
      pendingEstimatesValue: valueOf(stage('sent').filter(({ sent }) => within(sent))),
      approvedEstimatesValue: valueOf(stage('approved').filter(({ sent }) => within(sent))),
    };
    return c.json({ data: figures });
  });

  api.get('/admin/dashboard/store-metric/cash-collected', (c) => {
    const { within } = periodOf(c);
    const atStore = c.req.query('workstationId') === String(STORE);
    const rows = c.get('world').firmSales.receipts.filter((row) => atStore && within(row.day));
    return c.json({ data: { rows: rows.map(({ day: _, ...receipt }) => receipt) } });
  });
}

function shareDone({ begun, delivered }: Deal, end: string) {
  const [from, to, now] = [begun, delivered, end].map((date) => Date.parse(date));
  return (now! - from!) / (to! - from!);
}
