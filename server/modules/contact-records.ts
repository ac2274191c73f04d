/*
 * Serves the read-only lists on a contact's page by joining records from several parts of the
 * world. Each route first resolves the contact through askedPerson, then collects what hangs on
 * that person. Activities, tasks and appointments are reached by way of the person's
 * opportunities, orders by person_id, and notes by phone number. The handlers change no stored
 * data; they build new rows in the field names the answers need.
 */
import { found } from '../answers';
import type { Api, Ctx } from '../types';
import { isSame } from './firm-messages/threads';

/**
 * Takes the id from the path unless a caller passes another one, as the two routes with contact_id
 * in the query do. A missing or non-numeric id becomes NaN, which equals no contact id, so found
 * receives undefined.
 */
const askedPerson = (c: Ctx, id = c.req.param('id')) =>
  found(c.get('world').contacts.find((contact) => contact.id === Number(id)));

const opportunitiesOf = (c: Ctx, person: number) =>
  c.get('world').opportunities.opportunities.filter(({ person_id }) => person_id === person);

/** A contact's activities, tasks, appointments and notes. */
export function paths(api: Api) {
  api.get('/admin/person/:id/activities', (c) => {
    const { opportunities, firmOrders, staff } = c.get('world');
    const { id: person } = askedPerson(c);
    // The history rows carry only an opportunity id, so the person's opportunities are walked
    // first and each one lends its name to its own moves.
    const moves = opportunitiesOf(c, person).flatMap((opportunity) =>
      opportunities.history
        .filter(({ opportunity_id }) => opportunity_id === opportunity.id)
        .map(({ id, to_stage, changed_by, changed_at }) => ({
          id,
          action: 'stage_changed',
          description: `Moved to ${to_stage.name}`,
          subject_type: 'Opportunity',
          subject: { name: opportunity.name },
          performer: changed_by,
          created_at: changed_at,
        })),
    );
    const orders = firmOrders.orders
      .filter(({ person_id }) => person_id === person)
      .map(({ id, admin_person_id, created_at }) => {
        // Undefined when the order's admin is no longer among the staff; the performer then drops
        // out of the JSON.
        const admin = staff.find((one) => one.id === admin_person_id);
        // Orders and stage moves share one list, so order ids are shifted to keep the two apart:
        // order 12 gets id 100012 but is still titled #12. This holds as long as history ids stay
        // at or below 100000.
        return {
          id: 100_000 + id,
          action: 'order_placed',
          subject_type: 'Order',
          subject: { title: `#${id}` },
          performer: admin && { name: admin.name, lastname: admin.lastname },
          created_at,
        };
      });
    // The moves come first, then the orders; the joined list isn't sorted by time.
    return c.json({ data: [...moves, ...orders] });
  });

  api.get('/admin/person/:id/tasks', (c) => {
    const opportunities = opportunitiesOf(c, askedPerson(c).id);
    const tasks = c
      .get('world')
      .tasks.filter(({ opportunity_id }) => opportunities.some(({ id }) => id === opportunity_id));
    // Only the first assigned person is passed on, as assigned_to, or null when nobody is
    // assigned. The full list is taken out of the row.
    return c.json({
      data: tasks.map(({ assigned_persons, ...task }) => ({
        ...task,
        assigned_to: assigned_persons?.[0] ?? null,
      })),
    });
  });

  api.get('/admin/person/:id/appointments', (c) => {
    const opportunities = opportunitiesOf(c, askedPerson(c).id);
    const appointments = c
      .get('world')
      .opportunities.appointments.filter(({ opportunity_id }) =>
        opportunities.some(({ id }) => id === opportunity_id),
      );
    // Stored appointments call the field start_date, the answer start_at.
    return c.json({
      data: appointments.map(({ start_date, ...rest }) => ({ ...rest, start_at: start_date })),
    });
  });

  // Notes about a customer are stored with the text messages.
  api.get('/admin/notes/contact', (c) => {
    const { phone } = askedPerson(c, c.req.query('contact_id'));
    const notes = c
      .get('world')
      .firmMessages.entries.filter((entry) => entry.is_internal && isSame(entry.customer, phone));
    return c.json({
      data: notes.map(({ id, body, admin, created_at }) => ({
        id,
        description: body,
        author: admin,
        created_at,
      })),
    });
  });

  api.get('/admin/companies-contact', (c) => {
    const { company } = askedPerson(c, c.req.query('contact_id'));
    // The answer is a list even though a contact has one company at most; without a company it is
    // empty.
    return c.json({ data: company ? [{ company }] : [] });
  });
}
