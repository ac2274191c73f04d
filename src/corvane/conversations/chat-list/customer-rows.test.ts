/*
 * Checks the fallback texts of phoneRow on conversations built by mergeConversations: an empty
 * body reads "Attachment", and a call without a number comes from "Unknown caller".
 */
import { mergeConversations } from '@/corvane/conversations/customer-threads/conversations';

import { phoneRow } from './customer-rows';

test.each([
  ['a photo without words', { to: '+16025550199', body: '' }, '+16025550199', 'Attachment'],
  ['a call without a number', { body: 'Missed call' }, 'Unknown caller', 'Missed call'],
])('%s still says who and what', (_, contact, name, message) => {
  const [conversation] = mergeConversations([{ phone_number: '+1312', contacts: [contact] }]);
  expect(phoneRow(conversation!)).toMatchObject({ name, lastMessage: { message } });
});
