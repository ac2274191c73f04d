import { parseServerDate } from '@/core/dates/server-date';
import type { PersonPictures } from '@/core/ui/image-url';

/** One contact's conversation with one company number, as the server lists it. */
export type ConversationRow = {
  id?: number | string;
  to?: string | null;
  from?: string | null;
  /** The text of the last message. */
  body?: string | null;
  type?: string | null;
  channel?: string | null;
  created_at?: string | null;
  unread_count?: number;
  person?:
    | ({
        id?: number | string;
        name?: string | null;
        email?: string | null;
        company_name?: string | null;
      } & PersonPictures)
    | null;
  person_name?: string | null;
  contactPhone?: string | null;
  contactName?: string | null;
  contactEmail?: string | null;
};

/** One contact's conversation across all company numbers. */
export type PhoneConversation = ConversationRow & {
  contactPhone: string;
  /** The company number of the latest unread message, or of the latest if all are read. */
  companyNumber: string;
  contactName: string;
  contactEmail: string;
  companyName: string;
};

/** The conversations that the server lists for one company phone number. */
export type NumberConversations = { phone_number: string; contacts: ConversationRow[] };

/** Merges the lists of all company phone numbers into one row per contact, newest first. */
export function mergeConversations(results: NumberConversations[]): PhoneConversation[] {
  const rows = results.flatMap(({ phone_number, contacts }) =>
    contacts.map((contact) => withContact(contact, phone_number)),
  );
  const ofEach = new Map<string, PhoneConversation[]>();
  for (const row of newestFirst(rows)) {
    const others = ofEach.get(row.contactPhone);
    if (others) others.push(row);
    else ofEach.set(row.contactPhone, [row]);
  }
  return [...ofEach.values()].map(asOne);
}

/**
 * Merges a contact's rows into the latest one. It sums the unread counts, and takes the company
 * number of the latest unread row.
 */
function asOne([latest, ...others]: PhoneConversation[]): PhoneConversation {
  const unread = [latest!, ...others].filter(isUnreadConv);
  if (!others.length || !unread.length) return latest!;
  const unread_count = unread.reduce((sum, row) => sum + row.unread_count!, 0);
  return { ...latest!, unread_count, companyNumber: unread[0]!.companyNumber };
}

function newestFirst(rows: PhoneConversation[]): PhoneConversation[] {
  const timed = rows.map((row) => ({ row, time: timeOf(row) }));
  return timed.sort((a, b) => b.time - a.time).map(({ row }) => row);
}

/** The contact's phone number in a row: the one that isn't the firm's `companyNumber`. */
export const contactOf = ({ contactPhone, to, from }: ConversationRow, companyNumber: string) =>
  contactPhone || (to !== companyNumber ? to : from) || '';

function withContact(row: ConversationRow, companyNumber: string): PhoneConversation {
  const { person } = row;
  const contactPhone = contactOf(row, companyNumber);
  return {
    ...row,
    contactPhone,
    companyNumber,
    contactName: row.contactName || person?.name || row.person_name || contactPhone,
    contactEmail: person?.email || row.contactEmail || '',
    companyName: person?.company_name || '',
  };
}

const timeOf = (row: ConversationRow) => parseServerDate(row.created_at)?.getTime() ?? 0;

export const isUnreadConv = (conv: PhoneConversation): boolean => (conv.unread_count ?? 0) > 0;

export function isCallConv(conv: PhoneConversation): boolean {
  const kind = kindOf(conv);
  return kind ? kind === 'call' : mentionsCall(conv);
}

/** Whether a row passes the list's channel filter; without a filter every row does. */
export function matchesChannel(conv: PhoneConversation, filter?: string | null): boolean {
  if (!filter) return true;
  if (filter === 'call') return isCallConv(conv);
  const kind = kindOf(conv);
  if (filter === 'sms' && !kind) return !mentionsCall(conv);
  return kind === filter;
}

const kindOf = (conv: PhoneConversation) => conv.type || conv.channel || null;
/** Recognises an old call by its text, since its row has no `type` or `channel`. */
const mentionsCall = (conv: PhoneConversation) => /call/i.test(conv.body ?? '');
