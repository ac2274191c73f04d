/*
 * Checks each number as it is shown and as it is compared, where the country code 1 drops out.
 */
import { formatPhoneDisplay, normalizePhone } from './phone-numbers';

test.each([
  ['602.555.0199', '(602) 555-0199', '6025550199'],
  ['+1 (602) 555 0199', '+1 (602) 555-0199', '6025550199'],
  ['555-0199', '555-0199', '5550199'],
  [null, '', ''],
])('%p', (phone, shown, compared) => {
  expect(formatPhoneDisplay(phone)).toBe(shown);
  expect(normalizePhone(phone)).toBe(compared);
});
