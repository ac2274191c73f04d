/*
 * Defines the statuses of orders and estimates, and turns each won offer into a stored order. An
 * order's status isn't saved anywhere in the offer: `statusOf` works it out from today's date and
 * the offer's dates, so it moves on as days pass. The customer is found by name and the contact by
 * company id, so companies, contacts and staff must exist before the orders.
 */
import type { Company } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Order, OrderStatus } from '@/corvane/records/orders/order';

import { day, DAY, FIRM_ZONE } from '../clock';
import type { StaffMember } from './firm-people';
import type { Offer } from './firm-sales';

/**
 * The position in this list is the status id, so 'Waiting Deposit' is 1 and 'Probate' is 14.
 * Insert nothing in between: `statusOf` and the work orders rely on fixed ids such as 5 and 8.
 */
const STATUSES: [group: string, name: string, color: string, type?: string][] = [
  ['order', 'Waiting Deposit', '#FFA726'],
  ['order', 'Design in Progress', '#AB47BC'],
  ['order', 'Materials Ordered', '#FF7043'],
  ['order', 'Materials Received', '#9CCC65'],
  ['order', 'Manufacturing In Progress', '#42A5F5'],
  ['order', 'Manufacturing Completed', '#26A69A'],
  ['order', 'Ready for Delivery', '#26C6DA'],
  ['order', 'Completed', '#66BB6A', 'completed'],
  ['order', 'Order Cancelled', '#EF5350', 'cancelled'],
  ['estimate', 'Draft', '#94A3B8'],
  ['estimate', 'Sent', '#3B82F6'],
  ['estimate', 'Approved', '#22C55E'],
  ['estimate', 'Cancelled', '#F87171', 'cancelled'],
  // The status of estimates that became an order.
  ['estimate', 'Probate', '#A78BFA', 'completed'],
];

export const makeOrderStatuses = () =>
  STATUSES.map(([group, name, color, type = null], i) => ({
    id: i + 1,
    name,
    slug: name.toLowerCase().replaceAll(' ', '_'),
    group,
    position: i + 1,
    color,
    type,
  })) satisfies OrderStatus[];

/** A stored order. The records that it refers to are looked up for each response. */
export type FirmOrder = Pick<
  Order,
  'id' | 'total' | 'deadline' | 'design_started_at' | 'factory_workstation_id'
> & {
  created_at: string;
  order_status_id: number;
  person_id: number;
  company_id: number;
  /** The project manager's id. Null while nobody is assigned. */
  admin_person_id: number | null;
};

/**
 * Workstation ids. Even order numbers go to 5 and odd ones to 6, once the status is 3 or more.
 */
const FACTORIES = [5, 6];

/** Generates an order for each offer that was won, newest first. */
export function makeOrders(
  offers: Offer[],
  companies: Company[],
  contacts: Contact[],
  staff: StaffMember[],
): FirmOrder[] {
  const managers = staff.filter(({ role }) => role?.name === 'Project manager');
  // `filter` makes a new array, so sorting it leaves the caller's `offers` in their order.
  return offers
    .filter(({ order }) => order !== null)
    .sort((a, b) => b.order! - a.order!)
    .map((offer) => {
      const company = companies.find(({ name }) => name === offer.customer)!;
      // The work orders parse this text after putting a 'T' in place of the space and a 'Z' at the
      // end, so keep its format.
      const placed = `${offer.won} 15:30:00`;
      return {
        id: offer.order!,
        created_at: placed,
        order_status_id: statusOf(offer),
        person_id: contacts.find((contact) => contact.company?.id === company.id)!.id,
        company_id: company.id,
        admin_person_id: managers[offer.order! % managers.length]!.id,
        total: offer.total,
        deadline: offer.delivered,
        design_started_at: placed,
        factory_workstation_id: statusOf(offer) < 3 ? null : FACTORIES[offer.order! % 2],
      };
    });
}

/**
 * The id of the status that an order has reached today: 2 to 4 before production, 5 to 7 until
 * delivery, then 8.
 */
function statusOf({ won, begun, delivered }: Offer): number {
  const today = day(0, FIRM_ZONE);
  // Tells which third of the period today falls in: 0, 1 or 2. It needs `from` <= today < `to`,
  // which also rules out dividing by zero. Four days into a period of ten gives floor(12 / 10) =
  // 1.
  const third = (from: string, to: string) => {
    const [start, end, now] = [from, to, today].map((date) => Date.parse(date) / DAY);
    return Math.floor((3 * (now! - start!)) / (end! - start!));
  };
  // The day production begins already counts as production, with status 5, and the day of delivery
  // as 8.
  if (today < begun) return 2 + third(won, begun);
  return today < delivered ? 5 + third(begun, delivered) : 8;
}
