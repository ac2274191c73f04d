import type { WorkOrder } from '@/corvane/money/wallet/wallet-records';

import { ago, DAY, instant } from '../clock';
import type { FirmOrder } from './firm-orders';

const ZONE = 'America/Chicago';
const [MANUFACTURING, COMPLETED] = [5, 8];

/** Who does what for an order, and the share of its price that it earns them. */
const WORK: [person: number, title: string, share: number][] = [
  [104, 'Design', 0.02],
  [105, 'Upholstery', 0.06],
  [204, 'Installation', 0.03],
  [205, 'Cutting', 0.03],
  [206, 'Frames', 0.04],
];

export type FirmWorkOrder = WorkOrder & {
  id: number;
  person_id: number;
  order_id: number;
  estimate_price: number;
  updated_at: string;
};

/** The work that the firm's orders give its staff. It is paid once the order is delivered. */
export function makeWorkOrders(orders: FirmOrder[]): FirmWorkOrder[] {
  return orders.flatMap(({ id: order_id, total, deadline, order_status_id, ...order }) => {
    const isDone = order_status_id === COMPLETED;
    const created_at = `${order.design_started_at!.replace(' ', 'T')}Z`;
    const lastStep = new Date(Date.parse(created_at) + 7 * DAY).toISOString();
    return WORK.map(([person_id, title, share], i) => ({
      id: order_id * 10 + i,
      person_id,
      order_id,
      title: `${title} for order #${order_id}`,
      status: isDone ? 'completed' : order_status_id < MANUFACTURING ? 'pending' : 'in_progress',
      payment_status: isDone ? 'paid' : 'unpaid',
      estimate_price: Math.round(Number(total) * share * 100) / 100,
      created_at,
      updated_at: isDone
        ? instant(deadline!.slice(0, 10), `${14 + (i % 3)}:20:00`, ZONE)
        : [lastStep, ago(DAY)].sort()[0]!,
    }));
  });
}
