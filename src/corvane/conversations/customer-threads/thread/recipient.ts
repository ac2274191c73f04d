import { digitsOf, formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import type { Contact } from '@/corvane/records/contacts/contact';

import type { ThreadParams } from '../thread-link';

export function isValidPhone(text: string | null | undefined): text is string {
  const { length } = digitsOf(text);
  return length >= 10 && length <= 15;
}

/**
 * Determines the recipient of a thread from the route params (`given`), the contact's record on the
 * server and, in a new message, the typed phone number.
 */
export function recipientOf(given: Partial<ThreadParams>, record: Contact | null, typedTo: string) {
  const { id = '', name = '', email = '' } = given;
  const isNew = !id;
  const typed = typedTo.trim();
  const address = id || typed;
  const phones = [id, record?.phone, record?.company?.phone, record?.location?.phone];
  // In a new message, a typed number takes precedence over the contact's.
  const recipient = (isNew && typed) || (phones.find(isValidPhone) ?? '');
  const isPhoneLike = digitsOf(address).length >= 7 && !address.startsWith('client:');
  const shownPhone = isPhoneLike ? formatPhoneDisplay(address) : '';
  const company = (given.company || record?.company_name || record?.company?.name || '').trim();
  const isReachable = isValidPhone(recipient);
  return {
    isNew,
    /** The conversation's identifier, which isn't always a phone number. */
    address,
    /** The number that texts and calls go to. */
    recipient,
    isReachable,
    title: name || shownPhone || 'New message',
    note: company || (name && shownPhone),
    shownPhone,
    contactId: record?.id == null ? (given.contactId ?? '') : String(record.id),
    canText: isNew || isReachable,
    canMail: !!email,
    /**
     * Start with e-mail if the contact has an e-mail address and the thread's id is no phone
     * number.
     */
    startsWithMail: !isNew && !isValidPhone(id) && !!email,
  };
}
export type Recipient = ReturnType<typeof recipientOf>;
