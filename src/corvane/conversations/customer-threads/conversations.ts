import { parseServerDate } from '@/core/dates/server-date';
import type { PersonPictures } from '@/core/ui/image-url';

/** One contact's conversation with one company number, as the server lists it. */
export type ConversationRow = {
  id?: number | string;
  to?: string | null;
  from?: string | null;
  /** The last message. */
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
  /** The company number that the latest message went through. */
  companyNumber: string;
  contactName: string;
  contactEmail: string;
  companyName: string;
};

type NumberConversations = { phone_number: string; contacts: ConversationRow[] };

/** One row for each contact phone, the one with the latest message, newest first. */
export const mergeConversations = (results: NumberConversations[]): PhoneConversation[] =>
  latestOfEach(
    results.flatMap(({ phone_number, contacts }) =>
      contacts.map((contact) => withContact(contact, phone_number)),
    ),
  );

export function latestOfEach(rows: PhoneConversation[]): PhoneConversation[] {
  const latest = new Map<string, { row: PhoneConversation; time: number }>();
  for (const row of rows) {
    const time = timeOf(row);
    const kept = latest.get(row.contactPhone);
    if (!kept || time > kept.time) latest.set(row.contactPhone, { row, time });
  }
  return [...latest.values()].sort((a, b) => b.time - a.time).map(({ row }) => row);
}

function withContact(row: ConversationRow, companyNumber: string): PhoneConversation {
  const { person } = row;
  const contactPhone = row.contactPhone || (row.to !== companyNumber ? row.to : row.from) || '';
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
/** Rows of old calls carry no kind, only a text that says so. */
const mentionsCall = (conv: PhoneConversation) => /call/i.test(conv.body ?? '');
