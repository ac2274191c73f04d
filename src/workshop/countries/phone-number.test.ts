/*
 * Checks how phone texts are split, stored and sent, calling the functions directly instead of
 * rendering the field.
 */
import { phoneToSend, splitPhone, typedPhone } from './phone-number';

test.each([
  ['+52.5512345', { prefix: '52', number: '5512345' }],
  ['+52.', { prefix: '52', number: '' }],
  ['', { prefix: '1', number: '' }],
  // Older records contain phone numbers that were typed as free text.
  ['+52 555 123 4567', { prefix: '52', number: '5551234567' }],
  ['+52 555.123.4567', { prefix: '52', number: '5551234567' }],
  ['555.123.4567', { prefix: '1', number: '5551234567' }],
  ['+34', { prefix: '1', number: '+34' }],
])('takes "%s" apart', (value, parts) => expect(splitPhone(value, '1')).toEqual(parts));

test.each([
  ['555 12-34', { value: '+52.5551234' }],
  ['', { value: '+52.' }],
  [' +34 600 123 456', { value: '+34.600123456', country: 'ES' }],
])('stores "%s" as a phone', (text, typed) => expect(typedPhone(text, '52')).toEqual(typed));

test('a number is understood while it is typed with its calling code', () => {
  let value = '+52.';
  // Each key goes through both functions, as in the phone field. "+" and "+3" can't be parsed yet,
  // so they are stored as typed and come back whole as the number. Once the text parses, 34
  // becomes the prefix and the remaining digits are added to it.
  for (const key of '+34600123456') {
    const { prefix, number } = splitPhone(value, '52');
    value = typedPhone(number + key, prefix).value;
  }
  expect(value).toBe('+34.600123456');
});

test('a calling code alone is not sent', () => {
  expect(['+52.', '+3', '', '+52.55'].map(phoneToSend)).toEqual(['', '', '', '+52.55']);
});
