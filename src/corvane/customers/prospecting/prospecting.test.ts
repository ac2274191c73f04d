/*
 * Checks the pure helpers behind the prospecting screens: score tiers, the order of leads, job
 * messages, AI notes and map links.
 */
import { asIntelList, asIntelText } from './intel';
import { lookupOutcome, newLeads, tierMeta } from './lead-rules';
import { mapLink, rated } from './profile/lead-texts';
import type { ProspectLead } from './prospect';

// The bounds 70 and 40 belong to the higher tier, and 69.9 isn't rounded up. Zero is a real score,
// unlike null.
test.each([
  [null, 'Unscored'],
  [70, 'Hot'],
  ['69.9', 'Warm'],
  [40, 'Warm'],
  [39.9, 'Cold'],
  [0, 'Cold'],
])('a score of %s is %s', (score, label) => {
  expect(tierMeta(score).label).toBe(label);
});

test('new leads stand by their score, the unscored ones last', () => {
  const lead = (id: number, score: ProspectLead['score'], corvane_status = 'new') => ({
    id,
    score,
    corvane_status,
  });
  // Lead 5 has the top score but is already contacted, so it is dropped. The text '95' ranks as a
  // number, and leads 1 and 4 tie at 80 and keep their order.
  const leads = [lead(1, 80), lead(2, null), lead(3, '95'), lead(4, 80), lead(5, 99, 'contacted')];
  expect(newLeads(leads).map(({ id }) => id)).toEqual([3, 1, 4, 2]);
});

test('a lookup says what it has found', () => {
  const found = { records_found: 12, records_new: 1, records_updated: 1 };
  expect(lookupOutcome(found)).toBe('Apollo: 1 contact across 1 lead (12 scanned).');
  expect(lookupOutcome({ records_found: 1 })).toBe('Apollo: no new contacts across 1 lead.');
});

test('what an AI wrote is read in any shape', () => {
  expect(asIntelList('one\r\ntwo • three· four ')).toEqual(['one', 'two', 'three', 'four']);
  // A `pushback` is preferred to a `text`, and null and empty records vanish.
  const mixed = [' a ', { text: 'no', pushback: 'b' }, { handling: 'c' }, null, 5, {}];
  expect(asIntelList(mixed)).toEqual(['a', 'b', 'c', '5']);
  expect(asIntelList({ text: 'a' })).toEqual([]);
  expect([' ', ' a ', 0, ['a']].map(asIntelText)).toEqual([null, 'a', '0', null]);
});

test('a lead without a page on the map is found by its position', () => {
  // Zero is a valid coordinate, but a latitude alone isn't enough.
  expect(mapLink({ id: 1, lat: 0, lng: 0 })).toMatch(/search\/\?api=1&query=0,0$/);
  expect(mapLink({ id: 1, lat: 41 })).toBeNull();
  expect(rated('4.52', 0)).toBe('★ 4.5');
});
