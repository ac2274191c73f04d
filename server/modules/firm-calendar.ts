/*
 * Keeps the firm's calendar events in a list in memory and serves them by period and person. The
 * samples are placed relative to today, so there are past and coming events whenever they are
 * generated. Creating and both kinds of update go through `written`, which merges and checks the
 * fields before the list or the stored event changes. Events leave through `withOrder`, which
 * looks up the customer's name at that moment instead of storing it.
 */
import { parseServerDate } from '@/core/dates/server-date';
import type { NewEvent } from '@/corvane/records/calendar/api';
import type { CalendarEvent } from '@/corvane/records/calendar/calendar-event';

import { checkFields, isBlank, nextId, remove, rowById } from '../answers';
import type { Books } from '../books';
import { day, FIRM_ZONE, instant, serverTime } from '../clock';
import { listAnswer, sentFields } from '../firm-records';
import type { Api, Ctx, World } from '../types';

/**
 * Given out in the order of the calendars, starting again at the fifth.
 */
const COLOURS = ['#3B82F6', '#10B981', '#F59E0B', '#EC4899'];

/** A calendar event with its invited people. */
type Booking = CalendarEvent & Pick<NewEvent, 'person_ids' | 'external'>;

/** Sample events: owner, days from today, start and end (empty for all day), title and category. */
const BOOKINGS: [number, number, string, string, string, string?][] = [
  [104, -6, '09:00', '10:00', 'First visit to Lumen Diner', 'on_site_consultation'],
  [104, 0, '10:00', '11:00', 'Fitting with Ada Byrne', 'on_site_consultation'],
  [104, 0, '15:30', '16:00', 'Go through this week’s estimates'],
  [104, 1, '08:30', '12:00', 'Booths for Harbor & Pine Grill', 'installation'],
  [104, 3, '14:00', '14:30', 'Fabric samples for Marigold Taqueria', 'delivery'],
  [104, 6, '', '', 'Contract furniture fair'],
  [104, 9, '11:00', '12:30', 'Measure the patio of The Copper Rail', 'on_site_job'],
  [105, 1, '13:00', '17:00', 'Channel backs for the corner booths', 'shop_job'],
  [203, 2, '09:30', '10:30', 'Walk through Oak Street Coffee', 'on_site_consultation'],
];

/** Generates the sample events. Each staff member has one calendar, whose id is the person's. */
export function seed({ firm }: Books): Booking[] {
  return BOOKINGS.map(([owner, offset, start, end, title, category], i) => {
    // An empty time becomes midnight in the firm's zone, so an all-day event still has a start to
    // filter by.
    const at = (time: string) =>
      instant(day(offset, FIRM_ZONE), `${time || '00:00'}:00`, FIRM_ZONE);
    // Finds the invited contact: the event's title ends with their name or their company.
    const guest = firm.contacts.find(
      ({ name, lastname, company_name }) =>
        title.endsWith(company_name!) || title.endsWith(`${name} ${lastname}`),
    );
    // Only offers that became an order count. The title has to end with the customer's name,
    // otherwise `order_id` is null.
    const sale = firm.sales.offers.find(({ order, customer }) => order && title.endsWith(customer));
    return {
      id: i + 1,
      title,
      category,
      start_at: at(start),
      end_at: end ? at(end) : null,
      all_day: !start,
      status: offset < 0 ? 'completed' : 'pending',
      calendar_id: owner,
      created_by_person_id: owner,
      ...(guest && { person_ids: [guest.id] }),
      order_id: sale?.order ?? null,
    };
  });
}

/** An event with the name of the customer whose order it belongs to. */
function withOrder({ firmOrders, contacts }: World, event: Booking): Booking {
  const order = firmOrders.orders.find(({ id }) => id === event.order_id);
  // Without an order this looks for an undefined id and finds nobody. `order` is then undefined,
  // and JSON leaves it out.
  const client = contacts.find(({ id }) => id === order?.person_id);
  return {
    ...event,
    order: client && { client: { name: client.name, lastname: client.lastname } },
  };
}

const bookingOf = (c: Ctx) => rowById(c, c.get('world').firmCalendar);

/** Merges the submitted fields into the stored event, and validates the result. */
function written(c: Ctx, before: Partial<Booking>) {
  // Submitted fields win over stored ones, and fields that weren't sent keep their values. That is
  // why a request that only moves an event still passes the title check below.
  const event: Booking = { ...before, ...sentFields(c) };
  const { staff, firmOrders } = c.get('world');
  // The start has to be a readable date. The end may be empty, but if there is one, it has to be
  // readable too.
  const [start, end] = [event.start_at, event.end_at].map((time) => parseServerDate(time));
  checkFields({
    title: isBlank(event.title) && 'The title field is required.',
    calendar_id:
      !staff.some(({ id }) => id === event.calendar_id) && 'The calendar does not exist.',
    order_id:
      !!event.order_id &&
      !firmOrders.orders.some(({ id }) => id === event.order_id) &&
      'The order does not exist.',
    start_at: !start && 'The start is not a valid date.',
    end_at: !!event.end_at && !end && 'The end is not a valid date.',
  });
  return event;
}

export function paths(api: Api) {
  api.get('/admin/me/calendar', (c) => c.json({ data: { id: c.get('account').personId } }));

  api.get('/admin/calendars', (c) => {
    const { staff, firmCalendar } = c.get('world');
    // Staff members without any event have no calendar in this list.
    const owners = staff.filter(({ id }) => firmCalendar.some((event) => event.calendar_id === id));
    return c.json({
      data: owners.map(({ id, name, lastname }, i) => ({
        id,
        name: `${name} ${lastname}`,
        color: COLOURS[i % COLOURS.length],
      })),
    });
  });

  api.get('/admin/calendar-events', (c) => {
    const world = c.get('world');
    // Dates are compared as text. An empty `from` comes before every date, and "9" comes after
    // every date whose year starts with 1 or 2, so leaving both out selects everything.
    const { from = '', to = '9', person_id } = c.req.query();
    const asked = world.firmCalendar.filter((event) => {
      // "T" sorts after a space, so without this "2030-05-04T09:00" would count as later than
      // "2030-05-04 23:59". An event without a start becomes an empty text, which passes only if
      // `from` is empty too.
      const start = (event.start_at ?? '').replace('T', ' ');
      // A person's events are those that they created or are invited to. The calendar that an
      // event is in plays no part.
      const people = [event.created_by_person_id, ...(event.person_ids ?? [])];
      return from <= start && start <= to && (!person_id || people.includes(Number(person_id)));
    });
    return listAnswer(c, asked, { shown: (event) => withOrder(world, event) });
  });

  api.post('/admin/calendar-events', (c) => {
    const world = c.get('world');
    const created_by_person_id = c.get('account').personId;
    const id = nextId(world.firmCalendar);
    const event = written(c, {
      id,
      status: 'pending',
      created_by_person_id,
      created_at: serverTime(),
    });
    // Added only after `written` has checked it, so the list doesn't receive an event that was
    // turned down.
    world.firmCalendar.push(event);
    return c.json({ data: withOrder(world, event) });
  });

  // Changes the stored object itself, so the list needs no replacement. `written` runs before
  // `Object.assign` touches the event.
  const change = (c: Ctx) => {
    const event = bookingOf(c);
    return c.json({ data: withOrder(c.get('world'), Object.assign(event, written(c, event))) });
  };
  api.put('/admin/calendar-events/:id', change);
  api.put('/admin/calendar-events/update-date/:id', change);

  api.delete('/admin/calendar-events/:id', (c) => {
    remove(c.get('world').firmCalendar, bookingOf(c));
    return c.json({ success: true });
  });
}
