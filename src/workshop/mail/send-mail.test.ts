/*
 * Checks when `sendMail` counts a mail as sent although the request was answered with a 500.
 */
import { answerWith } from '@/core/api/testing';

import { sendMail } from './send-mail';

/**
 * The trailing space and the line break matter: the fourth case lists the same text with both
 * changed.
 */
const mail = { to: 'ana@x.com', subject: 'Sofá', body: 'Son 500.\nAna ', request_id: 'one' };

test.each([
  ['queued', 'Ana <ana@x.com>', undefined, true],
  ['failed', 'ana@x.com', undefined, false],
  ['sent', 'mariana@x.com', undefined, false],
  ['sent', 'ana@x.com', 'Son 500.\r\nAna', true],
  ['sent', 'ana@x.com', 'Son 5000.\r\nAna', false],
])(
  'after a server error, a mail listed as %s to %s: %j',
  async (direction, recipient, body, isSent) => {
    const messages = [{ id: 1, subject: 'Sofá', direction, recipient, body }];
    answerWith(({ method }) => (method === 'get' ? { data: { messages } } : 500));
    const sending = sendMail(mail, []).then(() => true);
    expect(await sending.catch(() => false)).toBe(isSent);
  },
);
