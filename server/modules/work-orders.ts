/*
 * Serves the firm's work orders, with paths to list, read, create, change, delete and assign them.
 * A stored row refers to its order and staff member by id only, and `withOthers` joins their
 * current data whenever a work order is sent. Paths that change something check the user's right
 * first and validate the body before they touch a row. Updating and deleting find the row by the
 * id in the path, while changing the status and assigning find it by an id in the body.
 */
import {
  PAYMENT_STATUSES,
  WORK_ORDER_STATUSES,
  type WorkOrder,
} from '@/corvane/records/work-orders/work-order';

import { checkFields, found, isBlank, isDay, nextId, refuse, remove, rowById } from '../answers';
import type { Books } from '../books';
import { tokenOf, type FirmWorkOrder } from '../books/firm-work-orders';
import { ago } from '../clock';
import { listAnswer, sentFields, spaceOf } from '../firm-records';
import type { Api, Ctx, World } from '../types';
import { tell } from './firm-notifications';
import { customerOfSale } from './firm-orders';
import { may } from './role-permissions';

export const seed = ({ firm }: Books): FirmWorkOrder[] => firm.workOrders;

/** A work order as sent to the app, with the current data of its order and staff member. */
function withOthers(world: World, { person_id, ...row }: FirmWorkOrder): WorkOrder {
  const order = world.firmOrders.orders.find(({ id }) => id === row.order_id);
  const company = world.companies.find(({ id }) => id === order?.company_id);
  const person = world.staff.find(({ id }) => id === person_id);
  // Takes `spaces` out of the staff record so that it isn't sent. The substitute object only lets
  // this line work when nobody is assigned; `employee_admin` is then sent as null.
  const { spaces: _, ...employee_admin } = person ?? { spaces: [] };
  return {
    ...row,
    order: order && {
      id: order.id,
      ...customerOfSale(world, order),
      location: company?.locations?.[0],
    },
    employee_admin: person ? employee_admin : null,
  };
}

/**
 * The paths below pass 'c' to create, 'u' to update, change the status or assign, and 'd' to
 * delete.
 */
function check(c: Ctx, right: 'c' | 'u' | 'd') {
  if (!may(c, right, 'work_orders')) refuse(403, 'This action is unauthorized.');
}

/**
 * The cast is only for the type of `includes`. A sent value that isn't a string matches nothing
 * and gives false.
 */
const isOneOf = (values: readonly string[], sent: unknown) => values.includes(sent as string);

/** Validates the submitted fields of a work order. Omitted fields keep their value. */
function written(c: Ctx): Partial<FirmWorkOrder> {
  const { title, order_id, due_date, estimate_price, status, payment_status, ...more } =
    sentFields(c);
  // As trimmed text, a missing, null or blank price is '' in each case and passes the check. "250"
  // passes as well, while "-5" and "abc" are refused: `Number('abc')` is NaN, which isn't 0 or
  // more.
  const price = String(estimate_price ?? '').trim();
  const order = c.get('world').firmOrders.orders.find(({ id }) => id === Number(order_id));
  // The title and the order are required on each save, so an update has to repeat them. The due
  // date and both statuses are checked only if they have a value.
  checkFields({
    title: isBlank(title) && 'The title field is required.',
    order_id: !order && 'The selected order is invalid.',
    estimate_price:
      !(price === '' || Number(price) >= 0) && 'The estimate price must be a number of 0 or more.',
    due_date: !!due_date && !isDay(due_date) && 'The due date is not a valid date.',
    status: !!status && !isOneOf(WORK_ORDER_STATUSES, status) && 'The selected status is invalid.',
    payment_status:
      !!payment_status &&
      !isOneOf(PAYMENT_STATUSES, payment_status) &&
      'The selected payment status is invalid.',
  });
  // Status, payment status and price are added only if sent, so `Object.assign` leaves the stored
  // values alone and a new row keeps its defaults. A price sent blank is stored as null.
  // Description, department and due date are set each time, and become null when empty or left
  // out. The `!` relies on the check above having refused a request without a known order.
  return {
    title,
    order_id: order!.id,
    description: more.description || null,
    department: more.department || null,
    due_date: due_date || null,
    ...(status && { status }),
    ...(payment_status && { payment_status }),
    ...(estimate_price !== undefined && { estimate_price: price === '' ? null : Number(price) }),
    updated_at: ago(),
  };
}

const rowOf = (c: Ctx) => rowById(c, c.get('world').workOrders);

/** The work order whose id is in the request body. */
const namedRow = (c: Ctx) =>
  found(c.get('world').workOrders.find(({ id }) => id === c.get('body').work_order_id));

export function paths(api: Api) {
  api.get('/admin/work-orders', (c) => {
    const world = c.get('world');
    const shown = (row: FirmWorkOrder) => withOthers(world, row);
    // Builds the words from the joined record, because the names of the client and the company
    // come from the order and aren't on the stored row.
    const words = (row: FirmWorkOrder) => {
      const { id, title, department, order } = shown(row);
      return [`#${id}`, title, department, order?.client_name, order?.company_name];
    };
    return listAnswer(c, world.workOrders, { words, shown });
  });

  api.get('/admin/orders/:id/work-orders', (c) => {
    const world = c.get('world');
    const { id } = rowById(c, world.firmOrders.orders);
    const own = world.workOrders.filter(({ order_id }) => order_id === id);
    return c.json({ data: own.map((row) => withOthers(world, row)) });
  });

  // The path contains the id of the work order or its token.
  api.get('/admin/work-order/:key', (c) => {
    const world = c.get('world');
    const key = c.req.param('key');
    // The key is text, so the id is converted to text to compare: "12" finds the work order with
    // id 12.
    const row = world.workOrders.find(({ id, token_view }) =>
      [String(id), token_view].includes(key),
    );
    return c.json({ workOrders: withOthers(world, found(row)) });
  });

  api.post('/admin/work-order', (c) => {
    check(c, 'c');
    const { workOrders } = c.get('world');
    const id = nextId(workOrders);
    // The two defaults come before `written`, so that a sent status replaces them. The id is taken
    // first because the token is made from it. A new work order belongs to nobody until it is
    // assigned.
    const row = {
      status: 'Not Started',
      payment_status: 'Unpaid',
      ...written(c),
      id,
      token_view: tokenOf(id),
      person_id: null,
      workstation_id: spaceOf(c),
      created_at: ago(),
    } as FirmWorkOrder;
    workOrders.unshift(row);
    return c.json({ data: withOthers(c.get('world'), row) }, 201);
  });
  api.put('/admin/work-order/:id', (c) => {
    check(c, 'u');
    // `written` finishes before `Object.assign` copies anything, so a refused body leaves the row
    // unchanged.
    return c.json({ data: withOthers(c.get('world'), Object.assign(rowOf(c), written(c))) });
  });
  api.delete('/admin/work-order/:id', (c) => {
    check(c, 'd');
    remove(c.get('world').workOrders, rowOf(c));
    return c.json({ success: true });
  });

  api.post('/admin/update-status-work-order', (c) => {
    check(c, 'u');
    const { status } = c.get('body');
    // The status is required here: unlike in `written`, a missing one is refused, as it isn't in
    // the list.
    const isKnown = isOneOf(WORK_ORDER_STATUSES, status);
    checkFields({ status: !isKnown && 'The selected status is invalid.' });
    Object.assign(namedRow(c), { status, updated_at: ago() });
    return c.json({ success: true });
  });

  // Assigns a work order: to the signed-in user if no person is given, to nobody if it is null.
  api.post('/admin/take-work-order', (c) => {
    check(c, 'u');
    // A default in destructuring replaces undefined but not null, which keeps the two cases apart.
    const { person_admin_id: person_id = c.get('account').personId } = c.get('body');
    const isStaff = c.get('world').staff.some(({ id }) => id === person_id);
    checkFields({
      person_admin_id: person_id !== null && !isStaff && 'The selected person is invalid.',
    });
    const row = Object.assign(namedRow(c), { person_id, updated_at: ago() });
    // Skipped when the assignment is removed, as there is nobody to notify. It also runs when
    // users take the work order themselves or when the person had it before.
    if (person_id) {
      const about = { entity_type: 'work_order', entity_id: row.id, message: row.title };
      tell(c, person_id, { ...about, title: 'Work order assigned to you' });
    }
    return c.json({ success: true });
  });
}
