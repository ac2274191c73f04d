import { api } from '@/core/api/client';
import { isUnchanged } from '@/core/api/same-record';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useReading } from '@/corvane/kit/data/use-fetched';

import { sortEmailsByDate } from './email-message';
import { selectEmails } from './gmail-api';

const LOAD_FAILED =
  'No se pudo cargar Gmail. Revisa la conexión de tu cuenta de Google e intenta de nuevo.';

/**
 * The mails of a folder. A new search keeps the previous results until it has loaded; another
 * folder or mailbox starts empty.
 */
export function useFolder(folder: string, search: string, mailbox: object) {
  const place = ['mails', folder, mailbox];
  const emails = useReading({
    key: [...place, search],
    read: async () => {
      const params = { per_page: 50, page: 1, folder, ...(search && { search }), ...mailbox };
      return sortEmailsByDate(selectEmails((await api.get('admin/gmail/emails', { params })).data));
    },
    whyNot: LOAD_FAILED,
    placeholderData: (last, query) =>
      isUnchanged(query?.queryKey.slice(0, place.length), place) ? last : undefined,
  });
  return rowsOfQuery(emails);
}
