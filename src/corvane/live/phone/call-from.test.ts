/*
 * Checks how a phone number is cleaned for dialling, which company number a person calls from, and
 * what is reported when there is none.
 */
import { dialable, resolveCallFrom, selectPreferredFromNumber } from './call-from';

test.each([
  ['whatsapp:+1 (312) 555-0147', '+13125550147'],
  ['WhatsApp:312 555 0147', '3125550147'],
  [' whatsapp:+1312', '1312'],
  ['+', ''],
  ['()', ''],
  [null, ''],
])('dials %p as %p', (phone, number) => expect(dialable(phone)).toBe(number));

/**
 * The first entry belongs to person 7 but has no number, so it must be skipped. The last lacks the
 * assignment field, which counts as shared, like null.
 */
const numbers = [
  { id: 0, phone_number: '', assigned_person_id: 7 },
  { id: 1, phone_number: 'A', assigned_person_id: 7 },
  { id: 2, phone_number: 'B', assigned_person_id: null },
  { id: 3, phone_number: 'C' },
];

// Ids match as text, so '7' finds the number of person 7.
test.each([
  [7, 'A'],
  ['7', 'A'],
  [9, 'B'],
  [null, 'B'],
])('person %p calls from %p', (person, from) => {
  expect(selectPreferredFromNumber(numbers, person)).toBe(from);
});

test('says why there is no number to call from, and whether to try again', () => {
  const refetch = jest.fn();
  // Only person 7 has a usable number here. The later cases use 7 to show that loading and errors
  // are checked before the choice.
  const company = { numbers: numbers.slice(0, 2), loading: false, error: null, refetch };
  expect(resolveCallFrom(company, 9)).toMatchObject({
    title: 'No company number',
    retryable: false,
  });
  expect(resolveCallFrom({ ...company, error: 'Down' }, 7)).toMatchObject({ retryable: true });
  expect(resolveCallFrom({ ...company, loading: true }, 7)).toMatchObject({
    title: 'Just a moment',
  });
  expect(resolveCallFrom(null, 7)).toMatchObject({ title: 'Just a moment' });
});
