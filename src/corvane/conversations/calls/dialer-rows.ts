/*
 * Turns conversations and contacts into the rows that the dialer lists. Contact-style lists hold
 * each number once and are sorted by name, while recents keep the given order and any repeats.
 * Search then narrows rows by name or by digits.
 */
import type { PhoneConversation } from '@/corvane/conversations/customer-threads/conversations';
import { fullName } from '@/corvane/kit/format/names';
import { formatPhoneDisplay, normalizePhone } from '@/corvane/kit/format/phone-numbers';
import type { Contact } from '@/corvane/records/contacts/contact';

/** A person listed in the dialer. */
export type DialerRow = { phone: string; name: string };

const MOST_RECENTS = 50;
const names = new Intl.Collator();

/**
 * Sorts a copy, since `sort` would reorder the caller's array.
 */
const byName = (rows: DialerRow[]) => [...rows].sort((a, b) => names.compare(a.name, b.name));

const rowOf = ({ contactPhone, contactName }: PhoneConversation): DialerRow => ({
  phone: contactPhone ?? '',
  name: contactName || formatPhoneDisplay(contactPhone),
});

/** Removes duplicate numbers, keeping the first row of each. */
function withoutRepeated(rows: DialerRow[]): DialerRow[] {
  // Starting with the empty key drops rows that have no number.
  const met = new Set(['']);
  return rows.filter(({ phone }) => {
    const key = normalizePhone(phone);
    // `add` returns the set, which is truthy, so a new number is recorded and kept in one step.
    return !met.has(key) && met.add(key);
  });
}

export const rowsFromConversations = (conversations: PhoneConversation[]): DialerRow[] =>
  byName(withoutRepeated(conversations.map(rowOf)));

export const recentsFromConversations = (conversations: PhoneConversation[]): DialerRow[] =>
  conversations.slice(0, MOST_RECENTS).map(rowOf);

/**
 * Conversation rows come first and so win over contacts with the same number.
 */
export const mergeDialerRows = (rows: DialerRow[], contacts: Contact[]): DialerRow[] =>
  byName(
    withoutRepeated([
      ...rows,
      ...contacts.map((contact) => ({
        phone: contact.phone ?? '',
        name: contactDisplayName(contact),
      })),
    ]),
  );

export function filterDialerRows(rows: DialerRow[], search: string): DialerRow[] {
  const query = search.trim().toLowerCase();
  // Without digits the phone test is skipped, because every string includes the empty one and all
  // rows would match.
  const digits = query.replace(/\D/g, '');
  return rows.filter(
    ({ name, phone }) =>
      name.toLowerCase().includes(query) ||
      (digits !== '' && phone.replace(/\D/g, '').includes(digits)),
  );
}

export const contactDisplayName = ({ name, lastname, phone }: Contact): string =>
  fullName(name, lastname, phone || 'Unnamed contact');
