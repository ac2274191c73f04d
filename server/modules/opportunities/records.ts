/*
 * Serves what belongs to one opportunity: notes, appointments, stage history, tasks, financials
 * and a sale probability. Handlers find the opportunity through askedOpportunity and then filter
 * the world's lists by its id. Notes, appointments and history sit beside the opportunities, while
 * tasks are in a list of their own and can exist without an opportunity, so they are handled
 * apart. The financials tie estimates to an opportunity by company and creation time, and follow
 * their orders to the receipts.
 */
import { sumOf } from '@/core/format/cents';

import { checkFields, found, isBlank, isDay, nextId, remove, rowById } from '../../answers';
import type { FirmEstimate } from '../../books/firm-estimates';
import { firmTime, serverTime } from '../../clock';
import type { Api, Ctx, World } from '../../types';
import { statusOf } from '../estimates';
import { onlyWithAmounts } from '../role-permissions';
import { createTask } from '../tasks';

/** The opportunity whose id is in the request's path. */
export const askedOpportunity = (c: Ctx) => rowById(c, c.get('world').opportunities.opportunities);

/** The signed-in user's name, in the format in which records store their author. */
export const writerOf = (c: Ctx) => {
  const { name, lastname } = c.get('account');
  return { name: `${name} ${lastname}` };
};

/** The opportunity of an estimate: the customer's newest one when the estimate was created. */
const opportunityOf = ({ opportunities }: World, { company_id, created_at }: FirmEstimate) =>
  opportunities.opportunities.findLast(
    (opportunity) =>
      opportunity.company_id === company_id && opportunity.created_at! <= created_at!,
  );

/**
 * The names serve both as the last part of the GET paths and as keys of world.opportunities, so
 * they have to match both.
 */
const LISTS = ['notes', 'appointments', 'history'] as const;

/** Deletes an opportunity's notes, appointments and history, and unlinks its tasks. */
export function forgetOpportunity(world: World, opportunity: number) {
  for (const list of LISTS) {
    const rows: { id: number; opportunity_id: number }[] = world.opportunities[list];
    // The filter makes a separate array to loop over, so removing rows from the stored list
    // doesn't make the loop skip any.
    for (const row of rows.filter((one) => one.opportunity_id === opportunity)) remove(rows, row);
  }
  for (const task of world.tasks)
    if (task.opportunity_id === opportunity) task.opportunity_id = null;
}

/** An opportunity's notes, appointments, tasks, financials and stage history. */
export function recordPaths(api: Api) {
  const base = '/admin/opportunities/:id';
  for (const list of LISTS) {
    api.get(`${base}/${list}`, (c) => {
      const { id } = askedOpportunity(c);
      const rows = c.get('world').opportunities[list];
      // New rows are pushed to the end, so reversing puts the newest first. Only the filtered copy
      // is reversed; the stored list keeps its order.
      return c.json({ data: rows.filter(({ opportunity_id }) => opportunity_id === id).reverse() });
    });
  }
  api.get(`${base}/tasks`, (c) => {
    const { id } = askedOpportunity(c);
    return c.json({ data: c.get('world').tasks.filter((task) => task.opportunity_id === id) });
  });

  api.post(`${base}/notes`, (c) => {
    const { content } = c.get('body');
    checkFields({ content: isBlank(content) && 'The content field is required.' });
    const { notes } = c.get('world').opportunities;
    const about = {
      opportunity_id: askedOpportunity(c).id,
      user: writerOf(c),
      created_at: serverTime(),
    };
    const note = { ...about, id: nextId(notes), content };
    notes.push(note);
    return c.json({ data: note });
  });
  api.post(`${base}/appointments`, (c) => {
    const { title, start_at } = c.get('body');
    // Splits "2026-03-05 14:30" into a day and a time. A day alone gets the time 00:00, and
    // further parts after a second space are ignored.
    const [date, time = '00:00'] = String(start_at).split(' ');
    // Hours need two digits and end at 23, so 09:00 and 23:59 match, while 9:00 and 24:00 don't.
    const isTime = isDay(date) && /^([01]\d|2[0-3]):[0-5]\d$/.test(time);
    checkFields({
      title: isBlank(title) && 'The title field is required.',
      start_at: !isTime && 'The start is not a valid date.',
    });
    const { appointments } = c.get('world').opportunities;
    const about = { opportunity_id: askedOpportunity(c).id, created_at: serverTime() };
    // Converted only after the check above, so firmTime gets a day and a time that have passed it.
    const start_date = firmTime(date!, time);
    const appointment = { ...about, id: nextId(appointments), title, start_date };
    appointments.push(appointment);
    return c.json({ data: appointment });
  });
  api.post(`${base}/tasks`, (c) => c.json({ data: createTask(c, askedOpportunity(c).id) }));

  for (const list of ['notes', 'appointments', 'tasks'] as const) {
    api.delete(`${base}/${list}/:record`, (c) => {
      const { id: opportunity } = askedOpportunity(c);
      const world = c.get('world');
      // The row type allows a missing or null opportunity_id, as tasks can have, so that one
      // handler can serve all three lists.
      const rows: { id: number; opportunity_id?: number | null }[] =
        list === 'tasks' ? world.tasks : world.opportunities[list];
      // Both ids must match, so a record of another opportunity isn't found under this path. A
      // record id that isn't numeric becomes NaN, which equals no id.
      const isAsked = ({ id, opportunity_id }: (typeof rows)[number]) =>
        id === Number(c.req.param('record')) && opportunity_id === opportunity;
      remove(rows, found(rows.find(isAsked)));
      return c.json({ success: true });
    });
  }

  api.get(`${base}/financials`, (c) => {
    // Comes first, so that a request it turns down gets no amounts.
    onlyWithAmounts(c);
    const world = c.get('world');
    const opportunity = askedOpportunity(c);
    // Each estimate counts for one opportunity at most. If a company's opportunities date from the
    // 1st and the 10th, in that order in the list, an estimate of the 12th belongs to the second,
    // one of the 5th to the first, and one made before the 1st to neither.
    const offered = world.estimates.filter(
      (estimate) => opportunityOf(world, estimate) === opportunity,
    );
    // An estimate without an order adds nothing, since flatMap drops the empty array. The set
    // holds each order once, even if several estimates lead to it.
    const orders = new Set(offered.flatMap(({ order_id }) => order_id ?? []));
    // Receipts have no link to the opportunity here, so they are reached through the invoices of
    // its orders. The sort puts the newest first and works on a new array, which leaves the
    // invoices and their receipts in their stored order.
    const paid = world.invoices
      .filter(({ order_id }) => order_id !== null && orders.has(order_id))
      .flatMap(({ receipts }) => receipts)
      .sort((one, other) => (one.created_at! < other.created_at! ? 1 : -1));
    return c.json({
      data: {
        estimates: offered.map((estimate) => ({
          id: estimate.id,
          estimate_number: estimate.estimate_number,
          status: statusOf(world, estimate).name,
          created_at: estimate.created_at,
          total: estimate.total,
        })),
        payments: paid.map(({ id, payment_method: method, created_at, total: amount }) => ({
          ...{ id, method, created_at, amount },
          status: 'Paid',
        })),
        totals: {
          estimated: sumOf(offered.map(({ total }) => total)),
          paid: sumOf(paid.map(({ total }) => total)),
        },
      },
    });
  });

  /** The estimated probability of a sale grows with each change of stage. */
  api.post(`${base}/ai-probability`, (c) => {
    const opportunity = askedOpportunity(c);
    const steps = c
      .get('world')
      .opportunities.history.filter(
        ({ opportunity_id }) => opportunity_id === opportunity.id,
      ).length;
    // Starts at 25 and adds 15 for each history row, up to 90: two rows give 55, four give 85, and
    // five would give 100 but are capped. The value is also stored on the opportunity, so later
    // reads of it see the new number.
    opportunity.probability = Math.min(90, 25 + 15 * steps);
    const rationale = `It has moved on ${steps} ${steps === 1 ? 'time' : 'times'} so far.`;
    return c.json({ data: { probability: opportunity.probability, rationale } });
  });
}
