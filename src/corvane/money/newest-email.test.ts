/*
 * Checks which address an estimate or invoice is mailed to when the contact on screen and the
 * refetched one differ: each row gives the shown contact, the stored one and the expected address.
 */
import { answerWith } from '@/core/api/testing';

import { newestEmail } from './newest-email';

const [a, b] = ['a@x.com', 'b@x.com'];

test.each([
  [{ user: { email: a } }, { email: b, user: { email: a } }, a],
  [{ email: a }, { email: b, user: { email: a } }, b],
  [{ email: a }, { email: null }, a],
  [{ email: a }, { email: b }, b],
  [{ email: a }, { email: '', user: { email: b } }, b],
  [{ email: null }, { email: b }, b],
])('with %j on screen and %j stored, the mail goes to %s', async (shown, stored, sentTo) => {
  answerWith(() => ({ data: { id: 7, ...stored } }));
  expect(await newestEmail({ id: 7, ...shown })).toBe(sentTo);
});
