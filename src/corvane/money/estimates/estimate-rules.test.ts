/*
 * Checks the pure rules behind the estimate screens: titles, search, available actions and the
 * order of PDF versions. Partial records stand for responses with missing fields.
 */
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { clientOf, isFound, rowTitle } from './estimate-texts';
import { earlierVersions } from './estimates-api';
import { offeredActions } from './offered-actions';

// The second case expects a last name that the first name already ends with not to be repeated,
// whatever its case. The third expects blank names to fall through to the contact.
test.each<[Partial<Estimate>, string]>([
  [{ company_name: 'Orbit', client: { name: 'Ana' } }, 'Orbit'],
  [{ client: { name: 'Ana LEE ', lastname: 'Lee' } }, 'Ana LEE'],
  [{ client: { name: '', lastname: ' ' }, contact: { lastname: 'Lee' } }, 'Lee'],
  [{ estimate_number: 'E-7', number: 3 }, 'E-7'],
  [{}, 'Estimate #12'],
])('%j is titled %p', (fields, title) => expect(rowTitle({ id: 12, ...fields })).toBe(title));

test('estimates are found by customer, reference and id', () => {
  const estimate = { id: 123, estimate_number: 'E-7', client_name: 'Ana Lee' };
  expect(clientOf(estimate)).toBe('Ana Lee');
  // An empty search matches everything. '#12' matches as the start of "#123", but '#23' doesn't,
  // because the # ties the search to the beginning of the id.
  expect(['', ' ana', 'e-7', '#12', '#23'].map((typed) => isFound(estimate, typed))).toEqual([
    true,
    true,
    true,
    true,
    false,
  ]);
});

test.each<[Partial<Estimate>, string]>([
  [{ status: 'Sent' }, 'send approve edit cancel remove'],
  [{ status: { slug: 'approved' } }, 'send order cancel remove'],
  [{ status: { type: 'cancelled', name: 'Off' }, orders: [{}] }, 'send'],
  [{}, 'send edit cancel remove'],
])('%j can be dealt with by: %s', (fields, names) => {
  // The names are compared in the order of the keys in `offeredActions`, so reordering those keys
  // breaks this test.
  const offered = Object.entries(offeredActions({ id: 1, ...fields }, 'a@x.com'));
  expect(offered.flatMap(([name, is]) => (is ? [name] : [])).join(' ')).toBe(names);
});

test('the newest PDF is the current one', () => {
  // The input runs from oldest to newest: 1, 2, 3 is reversed to 3, 2, 1, and dropping the current
  // version 3 leaves 2, 1.
  const versions = [1, 2, 3].map((id) => ({ id }));
  expect(earlierVersions({ data: { versions } }).map(({ id }) => id)).toEqual([2, 1]);
  expect(earlierVersions({ data: { versions: versions.slice(0, 1) } })).toEqual([]);
  expect(earlierVersions(null)).toEqual([]);
});
