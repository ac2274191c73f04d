import type { NewEvent } from '@/corvane/calendar/api';
import type { CalendarEvent } from '@/corvane/calendar/records';

import { checkFields, found, isBlank, nextId } from '../answers';
import { day, instant } from '../clock';
import type { Api, Ctx } from '../types';

const ZONE = 'America/Chicago';

/** Each of the staff has one calendar, which has the number of its person. */
export const seed = (): CalendarEvent[] =>
  [
    [0, '10:00:00', '11:00:00', 'Fitting with Ada Byrne', 'on_site_consultation'],
    [1, '08:30:00', '12:00:00', 'Booths for Harbor & Pine Grill', 'installation'],
    [3, '14:00:00', '14:30:00', 'Fabric samples for Marigold Taqueria', 'delivery'],
  ].map(([offset, start, end, title, category], i) => ({
    id: i + 1,
    title: String(title),
    category: String(category),
    start_at: instant(day(Number(offset), ZONE), String(start), ZONE),
    end_at: instant(day(Number(offset), ZONE), String(end), ZONE),
    all_day: false,
    status: 'pending',
    calendar_id: 104,
    created_by_person_id: 104,
  }));

const eventOf = (c: Ctx) =>
  found(c.get('world').firmCalendar.find(({ id }) => id === Number(c.req.param('id'))));

export function paths(api: Api) {
  api.get('/admin/me/calendar', (c) => c.json({ data: { id: c.get('account').personId } }));

  api.get('/admin/calendar-events', (c) => {
    const { from = '', to = '9' } = c.req.query();
    const events = c.get('world').firmCalendar.filter(({ start_at }) => {
      const start = (start_at ?? '').replace('T', ' ');
      return from <= start && start <= to;
    });
    return c.json({ data: { data: events } });
  });

  api.post('/admin/calendar-events', (c) => {
    const { firmCalendar } = c.get('world');
    const { person_ids, external, ...fields } = c.get('body') as NewEvent;
    checkFields({ title: isBlank(fields.title) && 'The title field is required.' });
    const created_by_person_id = c.get('account').personId;
    const event = { ...fields, id: nextId(firmCalendar), created_by_person_id, status: 'pending' };
    firmCalendar.push(event);
    return c.json({ data: event });
  });

  api.delete('/admin/calendar-events/:id', (c) => {
    const { firmCalendar } = c.get('world');
    firmCalendar.splice(firmCalendar.indexOf(eventOf(c)), 1);
    return c.json({ success: true });
  });
}
