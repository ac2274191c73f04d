import { answerWith } from '@/core/api/testing';

import { newestEmail } from './newest-email';

test.each([
  ['a@x.com', { email: 'b@x.com', user: { email: 'a@x.com' } }, 'a@x.com'],
  ['a@x.com', { email: null }, 'a@x.com'],
  ['a@x.com', { email: 'b@x.com' }, 'b@x.com'],
  ['a@x.com', { email: '', user: { email: 'b@x.com' } }, 'b@x.com'],
  [null, { email: 'b@x.com' }, 'b@x.com'],
])('with %s shown and %j stored, the mail goes to %s', async (email, stored, sentTo) => {
  answerWith(() => ({ data: { id: 7, ...stored } }));
  expect(await newestEmail({ id: 7, email })).toBe(sentTo);
});
