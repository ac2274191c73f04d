import type { CompraMateriales, OrderLine } from '@/workshop/store/types';

import type { Article } from './catalogue';
import { ago, DAY, HOUR, MINUTE } from '../../clock';
import { luckOf } from '../../luck';

export type StoreOrder = CompraMateriales & {
  livemode: boolean;
  /** Id of the account that placed the order. */
  buyer: number;
  /** Idempotency key. The app sends the same one when it retries a purchase. */
  key: string;
  /** Whether the bank is still processing the payment. Until then the order can't be cancelled. */
  isAtBank?: boolean;
};

/** How long a payment page is valid, in ms. */
const OPEN_FOR = DAY;
const TAX = 0.0825;

export const lineOf = ({ id, name, unit, memberPrice }: Article, quantity: number): OrderLine => ({
  id,
  name,
  quantity,
  unit,
  unit_amount: Math.round(memberPrice! * 100),
});

export function newOrder(
  order: Pick<StoreOrder, 'id' | 'buyer' | 'key' | 'items'> & Partial<StoreOrder>,
): StoreOrder {
  const subtotal = order.items.reduce(
    (sum, { quantity, unit_amount }) => sum + quantity * Number(unit_amount),
    0,
  );
  return {
    status: 'pending',
    livemode: false,
    created_at: ago(),
    paid_at: null,
    currency: 'usd',
    subtotal,
    tax: null,
    total: null,
    ...order,
  };
}

/** Adds the sales tax and the total, which are unknown until the payment page is opened. */
export function addTaxes(order: StoreOrder) {
  order.tax = Math.round(Number(order.subtotal) * TAX);
  order.total = Number(order.subtotal) + order.tax;
}

/** Updates an order's status: unpaid orders expire after a day. */
export function upToDate(order: StoreOrder): StoreOrder {
  const age = Date.parse(ago()) - Date.parse(order.created_at);
  if (order.status === 'pending' && !order.isAtBank && age > OPEN_FOR) order.status = 'expired';
  return order;
}

/**
 * Marta's orders of the past year, newest first: age in hours, status, and whether real money was
 * paid.
 */
// prettier-ignore
const PAST: [age: number, status: string, livemode: boolean][] = [
  [0.5, 'pending', true], [5, 'pending', true], [29, 'paid', true], [70, 'expired', true], [190, 'paid', true],
  [310, 'failed', true], [311, 'paid', true], [600, 'refunded', true], [905, 'paid', false], [906, 'expired', false],
  [1300, 'paid', true], [2100, 'paid', true], [2950, 'paid', true], [3800, 'in_review', true], [5200, 'paid', true],
  [6400, 'paid', true], [7700, 'refunded', true], [8400, 'paid', true],
];

export function pastOrders(buyer: number, catalogue: Article[]): StoreOrder[] {
  const priced = catalogue.filter(({ memberPrice }) => memberPrice);
  return PAST.map(([hours, status, livemode], i) => {
    const luck = luckOf(`store-order-${i}`);
    const items = Array.from({ length: luck.pick([1, 1, 1, 2, 3]) }, () =>
      lineOf(luck.pick(priced), luck.pick([1, 1, 2, 3, 4, 6, 10])),
    );
    const isPaid = status === 'paid' || status === 'refunded';
    const order = newOrder({
      id: idFor(i),
      buyer,
      key: idFor(i + 500),
      status,
      livemode,
      created_at: ago(hours * HOUR),
      paid_at: isPaid ? ago(hours * HOUR - 4 * MINUTE) : null,
      items,
      isAtBank: i === 1,
    });
    if (isPaid || order.isAtBank) addTaxes(order);
    return order;
  });
}

/** An order id in UUID format that is always the same for a number. */
function idFor(number: number): string {
  const luck = luckOf(`store-id-${number}`);
  return 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => luck.whole(0, 15).toString(16));
}
