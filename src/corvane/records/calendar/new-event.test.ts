/*
 * Checks the request body that a filled-in form turns into. The device's clock is set to New York,
 * so that each local time has one right answer in UTC. The cases change a few fields of one base
 * event or add people and an order that the form doesn't show.
 */
import { onDeviceIn } from '@/core/dates/testing';

import type { Attendee } from './attendee';
import { bodyOfEvent, type EventFields } from './new-event';

onDeviceIn('America/New_York');

const fields: EventFields = {
  title: ' Fitting ',
  date: '2026-03-08',
  startTime: '14:05',
  endTime: '09:00',
  allDay: false,
  location: ' ',
  notes: '',
  guests: [],
  order: null,
};
const team = (personId: number): Attendee => ({
  key: `team:${personId}`,
  kind: 'team',
  personId,
  name: 'Ann',
});
const mail: Attendee = {
  key: 'external:a@b.co',
  kind: 'external',
  name: 'A@b.co',
  email: 'A@b.co',
};

test('an event is sent as it was written, without what it does not have', () => {
  const body = bodyOfEvent(fields, 7, {});
  // Going through JSON drops keys that are undefined, here `order_id`, and so leaves what would be
  // sent.
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    calendar_id: 7,
    title: 'Fitting',
    // Daylight saving time began that night: New York is 4 hours behind UTC instead of 5.
    start_at: '2026-03-08T18:05:00.000Z',
    end_at: '2026-03-08T13:00:00.000Z',
    all_day: false,
    location: null,
    description: null,
  });
});

// Midnight comes before the clocks change, so it is still 5 hours behind UTC. Person 5 is both a
// hidden guest and a chosen one but is sent once, with the hidden people first. The chosen order
// 40 wins over the hidden order 31.
test.each([
  [{ allDay: true }, {}, { start_at: '2026-03-08T05:00:00.000Z', end_at: null }],
  [{ guests: [mail, team(5), team(6)] }, { personIds: [5, 9] }, { person_ids: [5, 9, 6] }],
  [{ guests: [mail] }, {}, { external: [{ name: 'A@b.co', email: 'A@b.co' }] }],
  [{}, { orderId: 31 }, { order_id: 31 }],
  [{ order: { id: 40, label: '#40' } }, { orderId: 31 }, { order_id: 40 }],
])('of %j and %j comes %j', (written, unseen, expected) => {
  expect(bodyOfEvent({ ...fields, ...written }, 7, unseen)).toMatchObject(expected);
});
