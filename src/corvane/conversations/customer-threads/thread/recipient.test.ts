import type { Contact } from '@/corvane/records/contacts/contact';

import type { ThreadParams } from '../thread-link';
import { recipientOf, type Recipient } from './recipient';

const record = (more: Partial<Contact>): Contact => ({ id: 9, ...more });
const company = { id: 1, name: 'Diner', phone: '(312) 555-0100' };

test.each<[string, Partial<ThreadParams>, Contact | null, string, Partial<Recipient>]>([
  [
    'a phone, as it was written',
    { id: '(312) 555-0147', name: 'Ada' },
    null,
    '',
    { recipient: '(312) 555-0147', title: 'Ada', note: '(312) 555-0147', canText: true },
  ],
  [
    'an address that is no phone, with a company that has one',
    { id: 'client:9', contactId: '9', email: 'a@x.com' },
    record({ phone: '12', company }),
    '',
    { recipient: company.phone, title: 'New message', note: 'Diner', startsWithMail: true },
  ],
  [
    'somebody who can only be mailed',
    { id: '123456789', contactId: '4', email: 'a@x.com' },
    null,
    '',
    { recipient: '', canText: false, canMail: true, startsWithMail: true, contactId: '4' },
  ],
  [
    'a new message',
    { from: '1' },
    null,
    ' 555 ',
    { isNew: true, recipient: '555', isReachable: false, canText: true, title: 'New message' },
  ],
  [
    'a number that is typed for a contact who has another',
    { contactId: '9' },
    record({ phone: company.phone }),
    '+1 312 555 0147',
    { recipient: '+1 312 555 0147', isReachable: true, contactId: '9' },
  ],
])('%s', (_, given, contact, typed, expected) => {
  expect(recipientOf(given, contact, typed)).toMatchObject(expected);
});
