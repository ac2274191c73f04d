/*
 * Handles what hangs on a single deal: notes, appointments, tasks, stage history, figures and
 * probability. The records of all deals lie together in shared lists and are told apart by
 * opportunity_id, so each route resolves the deal and then filters by its id. Tasks are the
 * exception in storage: they live in the world's own list and can exist without a deal, which is
 * why forgetDeal unlinks them instead of deleting them.
 */
import { checkFields, found, isBlank, nextId, rowById } from '../../answers';
import { serverTime } from '../../clock';
import type { Api, Ctx, World } from '../../types';
import { createTask } from '../tasks';

/** The deal that the address names. */
export const askedDeal = (c: Ctx) => rowById(c, c.get('world').deals.deals);

/** Who asks, as records name the one who wrote them. */
export const writerOf = (c: Ctx) => {
  const { name, lastname } = c.get('account');
  return { name: `${name} ${lastname}` };
};

/**
 * Drives both the reading routes and the clearing of a deleted deal, so a list added here gets
 * both. Its rows need an opportunity_id.
 */
const LISTS = ['notes', 'appointments', 'history'] as const;

/** Ids are given again: what belonged to a deal must not turn up at another one. */
export function forgetDeal(world: World, deal: number) {
  for (const list of LISTS) {
    const rows: { opportunity_id: number }[] = world.deals[list];
    const kept = rows.filter(({ opportunity_id }) => opportunity_id !== deal);
    // Empties and refills the same array, so that anything holding a reference to it sees the
    // change.
    rows.splice(0, Infinity, ...kept);
  }
  for (const task of world.tasks) if (task.opportunity_id === deal) task.opportunity_id = null;
}

/** What belongs to a single deal: its notes, appointments, tasks, money and way so far. */
export function recordPaths(api: Api) {
  const base = '/admin/opportunities/:id';
  for (const list of LISTS) {
    api.get(`${base}/${list}`, (c) => {
      const { id } = askedDeal(c);
      const rows = c.get('world').deals[list];
      // filter returns a new array, so reverse gives newest first without disturbing the stored
      // order.
      return c.json({ data: rows.filter(({ opportunity_id }) => opportunity_id === id).reverse() });
    });
  }
  api.get(`${base}/tasks`, (c) => {
    const { id } = askedDeal(c);
    return c.json({ data: c.get('world').tasks.filter((task) => task.opportunity_id === id) });
  });

  api.post(`${base}/notes`, (c) => {
    const { content } = c.get('body');
    // Checked before the deal is looked up, so blank content is refused even for an unknown deal.
    checkFields({ content: isBlank(content) && 'The content field is required.' });
    const { notes } = c.get('world').deals;
    const about = { opportunity_id: askedDeal(c).id, user: writerOf(c), created_at: serverTime() };
    const note = { ...about, id: nextId(notes), content };
    notes.push(note);
    return c.json({ data: note });
  });
  api.post(`${base}/appointments`, (c) => {
    const { title, start_at } = c.get('body');
    // Date.parse yields NaN for a missing start as well, so the one check covers both cases.
    checkFields({
      title: isBlank(title) && 'The title field is required.',
      start_at: Number.isNaN(Date.parse(start_at)) && 'The start is not a valid date.',
    });
    const { appointments } = c.get('world').deals;
    const about = { opportunity_id: askedDeal(c).id, created_at: serverTime() };
    // The request says start_at, the stored row start_date; readers of appointments rely on the
    // latter.
    const appointment = { ...about, id: nextId(appointments), title, start_date: start_at };
    appointments.push(appointment);
    return c.json({ data: appointment });
  });
  api.post(`${base}/tasks`, (c) => c.json({ data: createTask(c, askedDeal(c).id) }));

  // History is left out on purpose of this loop: it can be read but not deleted record by record.
  for (const list of ['notes', 'appointments', 'tasks'] as const) {
    api.delete(`${base}/${list}/:record`, (c) => {
      const { id: deal } = askedDeal(c);
      const world = c.get('world');
      const rows: { id: number; opportunity_id?: number | null }[] =
        list === 'tasks' ? world.tasks : world.deals[list];
      // The record must also belong to the deal in the path; the id of another deal's note isn't
      // found.
      const isAsked = ({ id, opportunity_id }: (typeof rows)[number]) =>
        id === Number(c.req.param('record')) && opportunity_id === deal;
      // found has to come before indexOf: a missing row would give -1, and splice would then
      // remove the last row of the list.
      rows.splice(rows.indexOf(found(rows.find(isAsked))), 1);
      return c.json({ success: true });
    });
  }

  api.get(`${base}/financials`, (c) => {
    // The figures are made up from the deal alone. Deal 7, won at 5000, gives estimate E-2007 and
    // one payment with id 9007 over 2500. A deal that isn't won has its estimate marked as sent
    // and no payments.
    const { id, value, status, created_at } = askedDeal(c);
    const total = Number(value ?? 0);
    const won = status === 'won';
    const estimate = { id: 2000 + id, estimate_number: `E-${2000 + id}`, created_at, total };
    const deposit = { id: 9000 + id, method: 'Card', status: 'paid', created_at };
    return c.json({
      data: {
        estimates: [{ ...estimate, status: won ? 'approved' : 'sent' }],
        payments: won ? [{ ...deposit, amount: total / 2 }] : [],
        totals: { estimated: total, paid: won ? total / 2 : 0 },
      },
    });
  });

  /** The further a deal has come, the surer it is. */
  api.post(`${base}/ai-probability`, (c) => {
    const deal = askedDeal(c);
    const steps = c
      .get('world')
      .deals.history.filter(({ opportunity_id }) => opportunity_id === deal.id).length;
    // Starts at 25 and adds 15 for each move, up to 90: four moves give 85, five would give 100
    // and are capped. The result is stored on the deal, so later answers show it too.
    deal.probability = Math.min(90, 25 + 15 * steps);
    const rationale = `It has moved on ${steps} ${steps === 1 ? 'time' : 'times'} so far.`;
    return c.json({ data: { probability: deal.probability, rationale } });
  });
}
