import { useState } from 'react';

import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';

import { sortEmailsByDate, type EmailMessage } from './email-message';
import { selectEmails } from './gmail-api';

/**
 * The mails of a folder. Those that were found last stay until those of the next search are there;
 * another folder or mailbox begins empty.
 */
export function useFolder(folder: string, search: string, mailbox: object) {
  const emails = useQuery(
    'admin/gmail/emails',
    { per_page: 50, page: 1, folder, ...(search && { search }), ...mailbox },
    (body) => sortEmailsByDate(selectEmails(body)),
  );
  const list = rowsOfQuery(emails);
  const place = JSON.stringify([folder, mailbox]);
  const [last, setLast] = useState<{ place: string; data: EmailMessage[] | null }>();
  if (emails.data && last?.data !== emails.data) setLast({ place, data: emails.data });
  const items = emails.waiting && last?.place === place ? last.data : list.items;
  return { list: { ...list, items: items ?? [] }, refetch: emails.refetch };
}
