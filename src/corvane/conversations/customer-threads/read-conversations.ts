/*
 * Reads the conversations of several company numbers in parallel and combines their totals, while
 * each number keeps its own list.
 */
import { getConversations } from './api';
import type { NumberConversations } from './conversations';

export const CONVERSATION_PAGE_SIZE = 50;

/** The conversations of several company numbers. */
export type Conversations = { lists: NumberConversations[]; total: number; hasMore: boolean };

export async function readConversations(
  phones: string[],
  search: string,
  perPage: number | 'all',
): Promise<Conversations> {
  const pages = await Promise.allSettled(
    phones.map((phone) => getConversations(phone, { search, perPage })),
  );
  // `allSettled` keeps the order of `phones`, so the index `i` still pairs each answer with its
  // number.
  const answers = pages.flatMap((page, i) =>
    page.status === 'fulfilled' ? [{ phone_number: phones[i]!, ...page.value }] : [],
  );
  // Skip the numbers whose request failed. Throw only if all of them did.
  if (phones.length && !answers.length) throw (pages[0] as PromiseRejectedResult).reason;
  // One full list is enough for `hasMore`: with 50 per page, lists of 50 and 12 give true.
  return {
    lists: answers.map(({ phone_number, companyContacts: contacts }) => ({
      phone_number,
      contacts,
    })),
    total: answers.reduce((sum, { total }) => sum + total, 0),
    hasMore:
      perPage !== 'all' && answers.some(({ companyContacts }) => companyContacts.length >= perPage),
  };
}
