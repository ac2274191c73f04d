import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { ago, DAY, FIRM_ZONE, instant } from '../clock';
import type { FirmOrder } from './firm-orders';

const [MANUFACTURING, COMPLETED] = [5, 8];
const [STORE, FACTORY] = [4, 5];

type Job = {
  /** Id of the staff member who does the work. */
  person: number;
  title: string;
  /** The pay for the work, as a fraction of the order's total. */
  share: number;
  description: string;
  department?: string;
  space: number;
};

const JOBS: Job[] = [
  {
    person: 104,
    title: 'Design',
    share: 0.02,
    description: 'Drawings and a cutting list, approved by the customer.',
    space: STORE,
  },
  {
    person: 105,
    title: 'Upholstery',
    share: 0.06,
    description: 'Foam, vinyl and channels. Check the seams before the frames leave the shop.',
    department: 'Upholstery',
    space: STORE,
  },
  {
    person: 204,
    title: 'Installation',
    share: 0.03,
    description: '',
    space: STORE,
  },
  {
    person: 205,
    title: 'Cutting',
    share: 0.03,
    description: 'By the cutting list. Keep the rest of the roll for repairs.',
    department: 'Upholstery',
    space: FACTORY,
  },
  {
    person: 206,
    title: 'Frames',
    share: 0.04,
    description: 'Plywood, 18 mm, with feet that can be levelled.',
    department: 'Carpentry',
    space: FACTORY,
  },
];

/** A stored work order. Its order and staff member are looked up for each response. */
export type FirmWorkOrder = Omit<WorkOrder, 'order' | 'employee_admin' | 'order_id'> & {
  /** Id of the assigned staff member. Null while nobody has taken the work order. */
  person_id: number | null;
  order_id: number;
  updated_at: string;
};

/** The token that identifies a work order in links. */
export const tokenOf = (id: number) => Buffer.from(`work order ${id}`).toString('base64url');

/**
 * Generates the work orders of each order: one per step of production. They are paid at delivery.
 */
export function makeWorkOrders(orders: FirmOrder[]): FirmWorkOrder[] {
  return orders.flatMap(({ id: order_id, total, deadline, order_status_id, ...order }) => {
    const isDone = order_status_id === COMPLETED;
    const isBegun = order_status_id >= MANUFACTURING;
    const created_at = `${order.design_started_at!.replace(' ', 'T')}Z`;
    const lastStep = new Date(Date.parse(created_at) + 7 * DAY).toISOString();
    return JOBS.map(({ person, title, share, description, department = null, space }, i) => {
      const id = order_id * 10 + i;
      return {
        id,
        token_view: tokenOf(id),
        title: `${title} for order #${order_id}`,
        description,
        estimate_price: Math.round(Number(total) * share * 100) / 100,
        department,
        status: isDone ? 'Completed' : isBegun ? 'In Progress' : 'Not Started',
        payment_status: isDone ? 'Paid' : 'Unpaid',
        due_date: deadline!.slice(0, 10),
        order_id,
        workstation_id: space,
        // The installer is assigned only once production has begun.
        person_id: title === 'Installation' && !isBegun ? null : person,
        created_at,
        updated_at: isDone
          ? instant(deadline!.slice(0, 10), `${14 + (i % 3)}:20:00`, FIRM_ZONE)
          : [lastStep, ago(DAY)].sort()[0]!,
      };
    });
  });
}
