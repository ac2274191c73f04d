/*
 * Checks which notification data gives which reply, and that blank text gives none.
 */
import { buildQuickReply } from './quick-reply';

// An empty `contact_phone` isn't replaced by `from`, since `??` passes over only null and
// undefined. A group chat without a group id goes to the person.
test.each([
  [
    { type: 'new_sms', from: '+1', company_number: '+9' },
    { kind: 'sms', to: '+1', from: '+9', body: 'Yes' },
  ],
  [{ type: 'mms', contact_phone: '', from: '+1' }, null],
  [
    { type: 'chat', chat_type: 'group', chat_group_id: 7 },
    { kind: 'chat', chat: { id: '7', isGroup: true }, message: 'Yes' },
  ],
  [
    { type: 'chat', chat_type: 'group', outgoing_person_id: 5 },
    { kind: 'chat', chat: { id: '5', isGroup: false }, message: 'Yes' },
  ],
  [{ type: 'order' }, null],
])('%j is answered by %j', (data, reply) => {
  expect(buildQuickReply(data, ' Yes ')).toEqual(reply);
  expect(buildQuickReply(data, ' ')).toBeNull();
});
