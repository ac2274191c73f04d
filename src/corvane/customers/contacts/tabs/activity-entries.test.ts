/*
 * Checks how rows of the different sources are worded as timeline entries, and how entries are
 * sorted by time.
 */
import { entryOf, newestFirst, SOURCES, type ActivityRow } from './activity-entries';

const NOW = '2026-06-17T18:00:00.000Z';

// The expected text is title, description and details joined by "|", so "Activity||Deal" has an
// empty description. Rows without an action show the fallback titles, and the note of 200
// characters shows the cut at 140.
test.each<[keyof typeof SOURCES, ActivityRow, string]>([
  [
    'activity',
    { action: 'stage_changed', subject_type: 'Deal', subject: { title: 'Booths' } },
    'stage changed||Deal: Booths',
  ],
  ['activity', { subject_type: 'Deal', subject: {} }, 'Activity||Deal'],
  [
    'audit',
    { entity_type: 'Person', entity_id: 9, person: { name: 'Theo', lastname: 'Brandt' } },
    'Record changed||Theo Brandt · Person: 9',
  ],
  ['audit', { action: 'updated', endpoint: 'admin/client/9' }, 'updated||admin/client/9'],
  ['note', { description: 'x'.repeat(200) }, `Note added|${'x'.repeat(140)}|`],
  ['task', { name: 'Call', status: 'Completed' }, 'Task completed|Call|'],
  ['task', { name: 'Call', priority: 'High' }, 'Task created|Call|Priority: High'],
  ['text', { direction: 'INBOUND', from: '312', body: 'Hi' }, 'SMS received|Hi|From 312'],
  ['text', { direction: 'outgoing', to: '312', body: 'Hi' }, 'SMS sent|Hi|To 312'],
  ['text', { to: '312' }, 'SMS sent||To 312'],
])('a row of the source %s: %j', (source, row, expected) => {
  // The id is filled in for all rows because the compared fields don't depend on it.
  const { title, description, details } = entryOf(SOURCES[source], { id: 5, ...row }, NOW);
  expect([title, description, details].join('|')).toBe(expected);
});

test('the latest comes first, whichever way its time is written', () => {
  const entry = (id: number, row: ActivityRow) => entryOf(SOURCES.appointment, { id, ...row }, NOW);
  // Entry 4 has no time and gets `NOW`, 18:00 UTC. Entry 3 has only a start, 12:30 at -05:00,
  // which is 17:30 UTC and so later than entry 1 at 17:00. The time of entry 2 can't be parsed and
  // counts as 0, which puts it last.
  const entries = [
    entry(1, { created_at: '2026-06-17 17:00:00' }),
    entry(2, { created_at: 'once' }),
    entry(3, { start_at: '2026-06-17T12:30:00-05:00' }),
    entry(4, {}),
  ];
  expect(newestFirst(entries).map(({ id }) => id)).toEqual([
    'appt-4',
    'appt-3',
    'appt-1',
    'appt-2',
  ]);
});
