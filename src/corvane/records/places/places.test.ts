/*
 * Checks that both look-ups turn odd or failed answers into empty results.
 */
import { api } from '@/core/api/client';

import { placeDetails, placesAutocomplete } from './places';

const found = [{ place_id: 'a', name: 'Lumen Diner', formatted_address: '12 Elm St' }];

// The list may come bare or wrapped in `data`, and null in either place counts as no suggestions.
test.each([
  [{ data: found }, found],
  [found, found],
  [{ data: null }, []],
  [null, []],
])('suggestions of %j', async (data, expected) => {
  jest.spyOn(api, 'get').mockResolvedValue({ data });
  expect(await placesAutocomplete('lum')).toEqual(expected);
});

test('a failed look-up finds nothing', async () => {
  jest.spyOn(api, 'get').mockRejectedValue(new Error('500'));
  expect(await placesAutocomplete('lum')).toEqual([]);
  expect(await placeDetails('a')).toBeNull();
});
