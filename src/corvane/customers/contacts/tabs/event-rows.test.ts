/*
 * Checks the merging of both kinds of rows, with their keys, fallback titles and order.
 */
import { eventRows } from './event-rows';

test('appointments and events stand in one list, the latest day first and each once', () => {
  // The second row repeats the key "appt-7" and is dropped. The third has neither id nor date,
  // hence the key "appt-" and the last place.
  const appointments = [
    { id: 7, title: 'Measure', start_date: '2026-06-20', location: '', notes: 'Bring samples' },
    { id: 7, title: 'Measure', start_date: '2026-06-20' },
    { subject: 'Call', date: null, notes: 'Before noon' },
  ];
  // Shares the id 7 but stays, as its key starts with "cal-". Its longer date string sorts after
  // "2026-06-20" as text, so it comes first.
  const events = [{ id: 7, title: '', start_at: '2026-06-20T15:00:00Z', location: 'Gary' }];
  const rows = eventRows(appointments, events);
  expect(rows.map(({ key, title, when, detail }) => [key, title, when, detail])).toEqual([
    ['cal-7', 'Event', 'Jun 20, 2026', 'Gary'],
    ['appt-7', 'Measure', 'Jun 20, 2026', ''],
    ['appt-', 'Call', '', 'Before noon'],
  ]);
});
