/*
 * Checks the required fields and the request body of a workstation.
 */
import { bodyOf, missingIn } from './workstation-values';

test('a place is sent with nothing for what is empty', () => {
  // The name loses its trailing space, but the city keeps its single space: optional fields aren't
  // trimmed, and only the empty state becomes null.
  const place = { id: 1, company_name: 'North ', company_email: 'n@x.com', city: ' ', state: '' };
  expect(missingIn(place)).toBeNull();
  expect(missingIn({ ...place, company_email: ' ' })).toBe('Company email is required.');
  expect(bodyOf({ ...place, status: 2 }).status).toBe('2');
  expect(bodyOf(place)).toEqual({
    company_name: 'North',
    company_email: 'n@x.com',
    company_phone: null,
    address_one: null,
    address_two: null,
    city: ' ',
    state: null,
    zip_code: null,
    website: null,
    timezone: null,
    status: '1',
  });
});
