/*
 * Lists the firm's scheduled jobs and changes them in place, joining each job with its order and
 * assignee at the moment it is sent. The joined data is never stored, so a change to an order or
 * staff member shows in the next answer. Appointments are read from the opportunities instead.
 */
import { checkFields, isBlank, isDay, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmJob } from '../books/firm-jobs';
import { listAnswer, sentFields } from '../firm-records';
import type { Api, Ctx, World } from '../types';
import { customerOfSale } from './firm-orders';

export const seed = ({ firm }: Books): FirmJob[] => firm.jobs;

/** A scheduled job as sent to the app, with its order and the assigned staff member. */
function withOthers(world: World, job: FirmJob) {
  const order = world.firmOrders.orders.find(({ id }) => id === job.data_id);
  // Without a matching order, both names stay undefined and the answer has no order.
  const { client, admin } = order ? customerOfSale(world, order) : {};
  const assignee = world.staff.find(({ id }) => id === job.assignee_person_id);
  return {
    ...job,
    order: order && { id: order.id, client, admin },
    assignee: assignee && { name: assignee.name, lastname: assignee.lastname },
  };
}

export function paths(api: Api) {
  api.get('/admin/production-calendar', (c) => {
    const world = c.get('world');
    return listAnswer(c, world.productionCalendar, { shown: (job) => withOthers(world, job) });
  });

  const change = (c: Ctx) => {
    const world = c.get('world');
    const job = rowById(c, world.productionCalendar);
    // A merged copy is checked first, so rejected fields never reach the stored job. Fields that
    // weren't sent keep their stored values, which are checked too.
    const changed = { ...job, ...sentFields(c) };
    checkFields({
      title: isBlank(changed.title) && 'The title field is required.',
      date: !isDay(changed.date) && 'The date is not a valid date.',
    });
    return c.json({ data: withOthers(world, Object.assign(job, changed)) });
  };
  api.put('/admin/production-calendar/:id', change);
  api.put('/admin/production-calendar/update-date/:id', change);

  // Appointments with customers, which belong to opportunities.
  api.get('/admin/appointments', (c) =>
    listAnswer(c, c.get('world').opportunities.appointments, {
      // The stored start_date goes out under the name start_at.
      shown: ({ start_date, ...rest }) => ({ ...rest, start_at: start_date }),
    }),
  );
}
