import { answerWith } from '@/core/api/testing';

import { sendMail } from './send-mail';

const mail = { to: 'ana@x.com', subject: 'Sofá', body: 'Listo.', request_id: 'one' };

test.each([
  ['queued', 'Ana <ana@x.com>', true],
  ['failed', 'ana@x.com', false],
  ['sent', 'mariana@x.com', false],
])('after a server error, a mail listed as %s to %s', async (direction, recipient, isSent) => {
  const messages = [{ id: 1, subject: 'Sofá', direction, recipient }];
  answerWith(({ method }) => (method === 'get' ? { data: { messages } } : 500));
  const sending = sendMail(mail, []).then(() => true);
  expect(await sending.catch(() => false)).toBe(isSent);
});
