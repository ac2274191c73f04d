/*
 * Serves the order pages: lists, single orders, status changes, assignments and files. Stored rows
 * refer to customers, companies, managers, statuses and factories by id, and the current records
 * are joined in when an answer is built, so a changed name needs no update in the orders. The
 * writing routes first look up what the request names and then change the stored row in place. A
 * change of status can also close jobs in the production calendar, and it leaves an entry in the
 * log.
 */
import type { Order } from '@/corvane/records/orders/order';

import { checkFields, found, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmOrder } from '../books/firm-orders';
import { day, FIRM_ZONE } from '../clock';
import { listAnswer, sentFields } from '../firm-records';
import { receiptFiles } from '../receipt-files';
import type { Api, Ctx, World } from '../types';
import { filesOf, keepFilesOf } from './files/linked';
import { logDeed } from './firm-logs';
import { factoriesOf } from './workstations';

/**
 * Hands on the arrays of the books themselves, without copying them.
 */
export const seed = ({ firm: { orders, orderStatuses } }: Books) => ({
  orders,
  statuses: orderStatuses,
});

/**
 * Only these three ids are needed for the join, so a record that isn't an order can be passed as
 * long as it has them.
 */
type People = Pick<FirmOrder, 'person_id' | 'company_id' | 'admin_person_id'>;

/** The current data of the customer, company and project manager of an order or estimate. */
export function customerOfSale({ contacts, companies, staff }: World, people: People) {
  // An id without a match leaves the record undefined, and the `&&` below passes that on, so the
  // answer lacks the person or company instead of failing.
  const client = contacts.find(({ id }) => id === people.person_id);
  const company = companies.find(({ id }) => id === people.company_id);
  const admin = staff.find(({ id }) => id === people.admin_person_id);
  // The name is joined from the parts that exist: a contact with only the name “Ana” gives “Ana”,
  // without a trailing space. Company and manager are cut down to the listed fields, while the
  // contact is sent whole.
  return {
    client: client && { ...client, user: { email: client.email } },
    client_name: client && [client.name, client.lastname].filter(Boolean).join(' '),
    company: company && { id: company.id, name: company.name },
    company_name: company?.name,
    admin: admin && {
      id: admin.id,
      name: admin.name,
      lastname: admin.lastname,
      image_path: admin.image_path,
    },
  };
}

/** An order as sent to the app, with the current data of the records that it refers to. */
function withOthers(world: World, order: FirmOrder): Order {
  // These four ids are taken out because the answer has the records themselves in their place.
  // `factory_workstation_id` stays in `fields` and is sent along with the factory.
  const { order_status_id, person_id, company_id, admin_person_id, ...fields } = order;
  const factory = factoriesOf(world).find(({ id }) => id === order.factory_workstation_id);
  return {
    ...fields,
    ...customerOfSale(world, { person_id, company_id, admin_person_id }),
    status: world.firmOrders.statuses.find(({ id }) => id === order_status_id),
    order_factory: factory && {
      id: factory.id,
      name: factory.company_name,
      phone: factory.company_phone,
    },
  };
}

/** The files of an order: those that users added, and its receipts. */
const orderFiles = async (c: Ctx, id: number) => [
  ...(await filesOf(c, 'order', id)),
  ...receiptFiles(c, id),
];

/** The order that a submitted form refers to. */
const sentOrder = (c: Ctx) => {
  // A form may send the id as text, so “17” becomes 17. Without a body or an id the result is NaN,
  // which equals no order's id, so the lookup finds nothing.
  const id = Number(c.get('body')?.order_id);
  return found(c.get('world').firmOrders.orders.find((order) => order.id === id));
};

/** Completes the scheduled jobs of an order. Jobs planned for a later date are moved to today. */
function finishJobs(c: Ctx, order: number) {
  // Today is taken in the firm's time zone, so that a status changed late in the evening doesn't
  // close jobs under another day's date.
  const today = day(0, FIRM_ZONE);
  for (const job of c.get('world').productionCalendar) {
    // Jobs that are already completed keep their date. The loop goes on after a match, as one
    // order can have several jobs.
    if (job.data_id !== order || job.status === 'completed') continue;
    // With today at 10 March, a job of 8 March keeps its date and a job of 12 March moves to 10
    // March.
    Object.assign(job, { status: 'completed', date: job.date < today ? job.date : today });
  }
}

export function paths(api: Api) {
  api.get('/admin/order-statuses', (c) => c.json({ data: c.get('world').firmOrders.statuses }));

  api.get('/admin/orders', (c) => {
    const world = c.get('world');
    const shown = (order: FirmOrder) => withOthers(world, order);
    // The search runs over the joined data, so an order can be found by its customer's name
    // although the row holds only an id. The status must exist, because its name is read directly.
    const words = (order: FirmOrder) => {
      const { id, client_name, company_name, status } = shown(order);
      return [`#${id}`, client_name, company_name, (status as { name: string }).name];
    };
    return listAnswer(c, world.firmOrders.orders, { filters: ['order_status_id'], words, shown });
  });

  api.get('/admin/orders/contact', (c) => {
    const world = c.get('world');
    // Without a `contact_id` this is NaN, which matches no order, so the list is empty.
    const contact = Number(c.req.query('contact_id'));
    const orders = world.firmOrders.orders.filter(({ person_id }) => person_id === contact);
    return listAnswer(c, orders, { shown: (order) => withOthers(world, order) });
  });

  // The orders that are neither delivered nor cancelled.
  api.get('/admin/orders/active/:space', (c) => {
    const world = c.get('world');
    // A status that ends an order is recognized by having a `type`. Giving a type to a further
    // status therefore removes its orders from this list.
    const ended = world.firmOrders.statuses.filter(({ type }) => type).map(({ id }) => id);
    const open = world.firmOrders.orders.filter((order) => !ended.includes(order.order_status_id));
    return c.json({ data: open.map((order) => withOthers(world, order)) });
  });

  api.get('/admin/orders/status-counts', (c) => {
    const { orders } = c.get('world').firmOrders;
    const statuses: Record<string, number> = {};
    // A status without orders gets no key. Orders with the statuses 1, 1 and 3 give { 1: 2, 3: 1
    // }, with 3 as the total.
    for (const { order_status_id: id } of orders) statuses[id] = (statuses[id] ?? 0) + 1;
    return c.json({ data: { all: orders.length, statuses } });
  });

  api.post('/admin/update-order-status', (c) => {
    const { statuses } = c.get('world').firmOrders;
    const order = sentOrder(c);
    const { order_status_id, regression_reason: reason = '' } = sentFields(c);
    const before = found(statuses.find(({ id }) => id === order.order_status_id));
    // Only statuses of the group “order” can be chosen; one from another group is treated like an
    // unknown id.
    const after = statuses.find(({ id, group }) => id === order_status_id && group === 'order');
    // This has to end the request when there is no such status, since the lines below read `after`
    // without a check.
    checkFields({ order_status_id: !after && 'Choose a status.' });
    // The positions decide the direction. Moving from position 4 to 2 needs a reason of at least
    // five characters without the outer spaces, so “late” is not enough. Choosing the same status
    // again doesn't count as going back.
    const goesBack = after!.position < before.position;
    if (goesBack && reason.trim().length < 5) {
      const message = `This order is in “${before.name}” by now. Say why it goes back.`;
      return c.json({ message, error: { field: 'regression_reason' } }, 422);
    }
    // The row changes only after the checks, so a refused request leaves order, calendar and log
    // as they were.
    order.order_status_id = after!.id;
    // Only the type “completed” closes the jobs; an order that ends in another way keeps them as
    // they are.
    if (after!.type === 'completed') finishJobs(c, order.id);
    // An empty reason adds nothing to the description, not even the brackets.
    logDeed(c, {
      action: 'status_updated',
      entity_type: 'order',
      entity_id: order.id,
      description: `Order #${order.id}: ${before.name} → ${after!.name}${reason && ` (${reason})`}`,
    });
    return c.json({ success: true });
  });

  api.put('/admin/order/:id', (c) => {
    const { companies, firmOrders } = c.get('world');
    const order = rowById(c, firmOrders.orders);
    // The company is looked up before the assignment, so an unknown id leaves the order unchanged.
    order.company_id = found(companies.find(({ id }) => id === c.get('body').company_id)).id;
    return c.json({ success: true });
  });
  api.post('/admin/assign-factory-to-order', (c) => {
    const { factory_workstation_id } = c.get('body');
    const factory = factoriesOf(c.get('world')).find(({ id }) => id === factory_workstation_id);
    // Both the order and the factory are looked up before the assignment takes place.
    sentOrder(c).factory_workstation_id = found(factory).id;
    return c.json({ success: true });
  });

  // The order is looked up before `keepFilesOf` is called, so no files are kept for an unknown
  // order.
  api.post('/admin/save-order-files', async (c) =>
    c.json({ data: await keepFilesOf(c, 'order', sentOrder(c).id) }, 201),
  );

  api.get('/admin/orders/:id/all-documents', async (c) => {
    const { id } = rowById(c, c.get('world').firmOrders.orders);
    return c.json({ data: await orderFiles(c, id) });
  });

  api.get('/admin/order/:id', async (c) => {
    const world = c.get('world');
    const row = rowById(c, world.firmOrders.orders);
    // An order whose manager isn't among the staff gets an empty list here, not a missing field.
    const manager = world.staff.find(({ id }) => id === row.admin_person_id);
    const notification_admins = manager
      ? [{ email: manager.email, rol_name: manager.role?.name }]
      : [];
    const order = { ...withOthers(world, row), notification_admins };
    return c.json({ data: { order, files: await orderFiles(c, row.id) } });
  });
}
