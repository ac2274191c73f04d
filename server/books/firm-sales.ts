import type { MetricReceipt } from '@/corvane/home/dashboard/dashboard-api';

import { day, FIRM_ZONE, instant } from '../clock';
import { luckOf, type Luck } from '../luck';
import { seed as seedPlaces } from '../modules/places';

/** The number of the newest order. Older orders count down from it. */
const NEWEST_ORDER = 1042;
/** Days after which an unanswered offer counts as lost. */
const PATIENCE = 150;

/** An offer to a customer and its outcome. Dates are written YYYY-MM-DD. */
export type Offer = {
  customer: string;
  total: number;
  sent: string;
  stage: 'sent' | 'approved' | 'won' | 'lost';
  /**
   * For offers that were won: the order's number, and the dates of order, production start and
   * delivery.
   */
  order: number | null;
  won: string;
  begun: string;
  delivered: string;
};

/**
 * A payment for an order. `receipt_id` is the order's number followed by 1 (deposit) or 2
 * (balance).
 */
export type FirmReceipt = MetricReceipt & { receipt_id: number; amount: number; day: string };

export function makeFirmSales() {
  const luck = luckOf('firm sales');
  const customers = seedPlaces().map(({ google_business_name }) => google_business_name!);
  const offers: Offer[] = [];
  // Generates about thirteen months of offers, one every one to four days, newest first.
  for (let age = 1; age < 400; age += luck.whole(1, 4)) {
    offers.push(makeOffer(luck, customers[offers.length % customers.length]!, age));
  }
  const won = offers
    .filter(({ stage }) => stage === 'won')
    .sort((a, b) => (a.won < b.won ? 1 : -1));
  won.forEach((offer, i) => (offer.order = NEWEST_ORDER - i));
  return { offers, receipts: won.flatMap(receiptsOf).sort((a, b) => (a.day < b.day ? 1 : -1)) };
}

function makeOffer(luck: Luck, customer: string, age: number): Offer {
  const at = (later: number) => day(later - age, FIRM_ZONE);
  const answered = luck.whole(1, 8);
  const waits = luck.happens(age < 14 ? 0.4 : 0.1);
  const open = age < PATIENCE ? 'sent' : 'lost';
  const stage = age < 5 || luck.happens(0.25) ? open : waits ? 'approved' : 'won';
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

export const depositOf = (total: number) => Math.round(total / 2);

/** The payments for an order so far: half when it is placed, half at delivery. */
function receiptsOf({ order, customer, total, won, delivered }: Offer): FirmReceipt[] {
  const half = depositOf(total);
  const today = day(0, FIRM_ZONE);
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
      paid_at: instant(receipt.day, '15:30:00', FIRM_ZONE),
    }));
}
