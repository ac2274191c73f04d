/*
 * Accepts text messages from the firm and appends them to a list in memory, with the status "sent"
 * from the start.
 */
import type { SmsMessage } from '@/corvane/communications/sms-message';

import { checkFields, isBlank, refuse } from '../answers';
import { serverTime } from '../clock';
import type { Api } from '../types';

/** What the firm and its customers write to each other, the newest last. */
export const seed = (): SmsMessage[] => [];

export function paths(api: Api) {
  api.post('/admin/twilio/sms/send', (c) => {
    const { companyNumbers, firmMessages } = c.get('world');
    const { id: person, name } = c.get('account');
    const { to, body, from, client_token } = c.get('body');
    // The number needs at least seven digits, spaces or separators after an optional plus sign:
    // "555-0100" passes, "555-01" doesn't.
    checkFields({
      to: !/^\+?[\d\s().-]{7,}$/.test(to) && 'This is not a phone number.',
      body: isBlank(body) && 'A message needs a text.',
    });
    // Who names no number writes from the front desk's.
    const sender = companyNumbers.find(
      ({ phone_number }, i) => phone_number === from || (!from && i === 0),
    );
    // Reached if `from` isn't one of the company's numbers, or if the company has none.
    if (!sender) refuse(422, 'This number does not belong to the company.');
    // The first id is 9001. Ids stay unique as long as no message is removed from the list.
    const message: SmsMessage = {
      id: 9001 + firmMessages.length,
      client_token,
      from: sender.phone_number,
      to,
      body,
      direction: 'outbound',
      status: 'sent',
      channel: 'sms',
      created_at: serverTime(),
      admin: { id: person, name },
    };
    firmMessages.push(message);
    return c.json({ success: true, id: message.id });
  });
}
