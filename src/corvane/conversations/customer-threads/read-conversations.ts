import { getConversations } from './api';
import { latestOfEach, mergeConversations, type PhoneConversation } from './conversations';

export const CONVERSATION_PAGE_SIZE = 50;

export type Conversations = { rows: PhoneConversation[]; total: number; hasMore: boolean };

type Asked = { phones: string[]; search: string; perPage: number | 'all' };

/**
 * The conversations of several company numbers. Of what is `known` already only the beginning is read
 * again: whoever writes or is written to comes first, and below a row that is as it was nothing has
 * changed.
 */
export async function readConversations(
  asked: Asked,
  known: Conversations | undefined,
): Promise<Conversations> {
  if (!known || asked.perPage === CONVERSATION_PAGE_SIZE) return read(asked);
  const latest = await read({ ...asked, perPage: CONVERSATION_PAGE_SIZE });
  return withLatest(known, latest, asked.phones) ?? read(asked);
}

async function read({ phones, search, perPage }: Asked): Promise<Conversations> {
  const pages = await Promise.allSettled(
    phones.map((phone) => getConversations(phone, { search, perPage })),
  );
  const answers = pages.flatMap((page, i) =>
    page.status === 'fulfilled' ? [{ phone_number: phones[i]!, page: page.value }] : [],
  );
  // One number that fails leaves the others; when all do, there is no connection.
  if (!answers.length) throw (pages[0] as PromiseRejectedResult).reason;
  return {
    rows: mergeConversations(
      answers.map(({ phone_number, page }) => ({ phone_number, contacts: page.companyContacts })),
    ),
    total: answers.reduce((sum, { page }) => sum + page.total, 0),
    hasMore:
      perPage !== 'all' && answers.some(({ page }) => page.companyContacts.length >= perPage),
  };
}

/** Nothing where some may be missing between the latest and those that are known. */
function withLatest(
  known: Conversations,
  latest: Conversations,
  phones: string[],
): Conversations | undefined {
  const idOf = ({ contactPhone, companyNumber, created_at }: PhoneConversation) =>
    JSON.stringify([contactPhone, companyNumber, created_at]);
  const before = new Set(known.rows.map(idOf));
  const joined = phones.every((phone) => {
    const rows = latest.rows.filter(({ companyNumber }) => companyNumber === phone);
    return !rows.length || rows.some((row) => before.has(idOf(row)));
  });
  if (!joined) return undefined;
  const read = new Set(latest.rows.map(({ contactPhone }) => contactPhone));
  const others = known.rows.filter(({ contactPhone }) => !read.has(contactPhone));
  return {
    rows: latestOfEach([...latest.rows, ...others]),
    total: latest.total,
    hasMore: known.hasMore,
  };
}

/** The list that was there when a new one says the same, so that nothing is drawn again. */
export function keepUnchanged(old: Conversations | undefined, now: Conversations): Conversations {
  const sameRows =
    old?.rows.length === now.rows.length &&
    old.rows.every((row, i) => {
      const other = now.rows[i]!;
      return (
        row.contactPhone === other.contactPhone &&
        (row.body ?? '') === (other.body ?? '') &&
        (row.created_at ?? '') === (other.created_at ?? '') &&
        (row.unread_count ?? 0) === (other.unread_count ?? 0)
      );
    });
  if (!sameRows) return now;
  const same = old.total === now.total && old.hasMore === now.hasMore;
  return same ? old : { ...now, rows: old.rows };
}
