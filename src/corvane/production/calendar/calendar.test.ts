/*
 * Checks the calendar's data on its way from the server to the screen. Responses are unwrapped,
 * raw events, jobs and appointments are normalized into one kind of item, and those items are then
 * filtered, sorted and grouped by day. The time-dependent tests run in New York's time zone, so
 * that a mix-up of UTC and local time shows as a wrong day or hour.
 */
import { api } from '@/core/api/client';
import { onDeviceIn } from '@/core/dates/testing';
import { getMyCalendar, getUnifiedEvents } from '@/corvane/records/calendar/api';

import { normalizeAppointment, normalizeEvent, normalizeUnifiedEvent } from './calendar-items';
import { getCategory } from './categories';
import { filterItems, groupByDate, indexByDate } from './item-lists';

describe('on a device in New York', () => {
  onDeviceIn('America/New_York');

  // New York is five hours behind UTC in January. A time without a zone counts as UTC, so 02:30 on
  // the 3rd becomes 9:30 PM on the 2nd. An all-day event has no time, and a text that can't be
  // read as a time keeps only its date.
  test.each([
    [{ start_at: '2026-01-03T15:00:00Z' }, '2026-01-03', '10:00 AM'],
    [{ start_at: '2026-01-03 02:30:00' }, '2026-01-02', '9:30 PM'],
    [{ start_at: '2026-01-03T15:00:00Z', all_day: true }, '2026-01-03', null],
    [{ start_at: '2026-01-03T05:00:00Z', all_day: true }, '2026-01-03', null],
    [{ start_at: '2026-01-03' }, '2026-01-03', '7:00 PM'],
    [{ start_at: '2026-01-03 at noon' }, '2026-01-03', null],
    [{}, '', null],
  ])('an event with %j is on %s at %s', (event, date, time) => {
    expect(normalizeUnifiedEvent({ id: 1, ...event })).toMatchObject({ date, time });
  });

  test.each(['2026-01-03', '2026-01-03T00:00:00.000000Z', '2026-01-03 00:00:00'])(
    'a job on %s is on that day',
    (date) => {
      // Midnight UTC is still the evening of 2 January in New York, so the day must be taken as
      // written and not converted. The start time is joined to it without a zone.
      const job = normalizeEvent({ id: 1, date, start_time: '09:30' });
      expect(job).toMatchObject({ date: '2026-01-03', startAt: '2026-01-03T09:30' });
    },
  );

  test('a day goes by the clock, whichever way the times are written', () => {
    // The hours are in UTC: 14, 15 and 18 are 9 AM, 10 AM and 1 PM in New York.
    const at = (id: number, hour: number) =>
      normalizeAppointment({ id, title: `${hour}`, start_at: `2026-01-03T${hour}:00:00Z` });
    const job = (id: number, start_time: string | null, title: string) =>
      normalizeEvent({ id, title, date: '2026-01-03', start_time });
    // The items are deliberately out of order. Jobs 1 and 4 have no time, so they come after the
    // timed ones and are sorted by title, "A" before "b".
    const items = [job(1, null, 'b'), at(2, 18), at(3, 15), job(4, null, 'A'), at(5, 14)];
    items.push(job(6, '08:15', 'early'), normalizeAppointment({ id: 7, title: 'whenever' }));

    expect(
      indexByDate(items)
        .get('2026-01-03')!
        .map(({ id }) => id),
    ).toEqual([6, 5, 3, 2, 4, 1]);
    // The appointment without a start has an empty date key, which sorts before all dates.
    expect(groupByDate(items).map(({ title }) => title)).toEqual(['No date', 'Sat, Jan 3, 2026']);
  });
});

test('a job takes its colour, names and order from what it is linked to', () => {
  const client = { name: 'Vor', lastname: 'Davu' };
  const admin = { name: 'Ann' };
  const job = { id: 1, date: '2026-01-03', start_time: '09:30', category: 'delivery', data_id: 12 };
  // The assignee is an empty object, so the name comes from the order's admin.
  expect(normalizeEvent({ ...job, order: { id: 12, client, admin }, assignee: {} })).toMatchObject({
    startAt: '2026-01-03T09:30',
    color: '#10B981',
    orderLabel: 'Vor Davu (Order #12)',
    assigneeName: 'Ann',
  });
  // Without the order itself, the label can still be made from `data_id`, but has no client name.
  expect(normalizeEvent(job).orderLabel).toBe('Order #12');
  // Null and an empty key share the label "Other", but only null gets the key "other".
  expect([null, '', 'party'].map(getCategory)).toMatchObject([
    { key: 'other', label: 'Other' },
    { key: '', label: 'Other' },
    { key: 'party', label: 'party', color: '#6B7280' },
  ]);
});

test('items are found by their texts and by the people they concern', () => {
  // Attendee ids become numbers: "7" turns into 7, and "x" is dropped.
  const attendees = [{ id: 4 }, { id: '7' }, { id: 'x' }];
  const visit = normalizeAppointment({ id: 1, attendees, created_by_person_id: 2 });
  const job = normalizeEvent({ id: 2, category: 'delivery', assignee_person_id: 4 });
  const items = [visit, job];
  expect(visit.attendeeIds).toEqual([4, 7]);
  // The search ignores case and outer spaces, and finds the job by its category.
  expect(filterItems(items, ' DELIV ', 'shared')).toEqual([job]);
  // A blank search matches everything, and the shared mode ignores the person.
  expect(filterItems(items, ' ', 'shared', 9)).toEqual(items);
  // Person 4 attends the visit and is assigned to the job, so both remain. Person 7 only attends
  // the visit.
  expect(filterItems(items, '', 'personal', '4')).toEqual(items);
  expect(filterItems(items, '', 'personal', 7)).toEqual([visit]);
  // Without a person, the personal mode has nothing to filter by and keeps all items.
  expect(filterItems(items, '', 'personal', null)).toEqual(items);
});

// The list may come bare or inside one or two levels of `data`. Anything else counts as no events.
test.each([
  [[{ id: 7 }], [{ id: 7 }]],
  [{ data: [{ id: 7 }] }, [{ id: 7 }]],
  [{ data: { data: [{ id: 7 }] } }, [{ id: 7 }]],
  [{ data: 'none' }, []],
  [null, []],
])('the events in %j', async (data, events) => {
  const get = jest.spyOn(api, 'get').mockResolvedValue({ data });
  expect(await getUnifiedEvents({ per_page: 50 })).toEqual(events);
  expect(get).toHaveBeenCalledWith(expect.any(String), { params: { per_page: 50 } });
});

// The calendar may come bare or inside `data`, and an empty body gives null.
test.each([
  [{ id: 7 }, { id: 7 }],
  [{ data: { id: 7 } }, { id: 7 }],
  ['', null],
])('the own calendar in %j', async (data, calendar) => {
  jest.spyOn(api, 'get').mockResolvedValue({ data });
  expect(await getMyCalendar()).toEqual(calendar);
});
