/*
 * Checks the announcement around midnight and noon, with an empty start time, which falls back to
 * 9:00 AM, and for a whole day, which shows no time.
 */
import { appointmentText } from './appointment-text';

test.each([
  ['14:05', false, 'Friday, March 7 at 2:05 PM'],
  ['00:30', false, 'Friday, March 7 at 12:30 AM'],
  ['12:00', false, 'Friday, March 7 at 12:00 PM'],
  ['', false, 'Friday, March 7 at 9:00 AM'],
  ['14:05', true, 'Friday, March 7'],
])('an appointment at "%s", all day %s, is %s', (startTime, allDay, when) =>
  expect(appointmentText({ title: 'Site visit', date: '2025-03-07', startTime, allDay })).toBe(
    `📅 Appointment booked: Site visit — ${when}`,
  ),
);
