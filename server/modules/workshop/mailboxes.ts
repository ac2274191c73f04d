import type { Buzon } from '@/workshop/mail/types';

import { nextId } from '../../answers';
import { taller } from '../../books/sales';
import type { Own, World } from '../../types';

/** The mailboxes of all workshops, each on its workshop's own domain. */
export const seed = (): Own<Buzon>[] =>
  [
    ['hola', 'Tapicería Los Álamos'],
    ['admin', 'Los Álamos · Administración'],
    ['marta', ''],
  ].map(([name, display_name = ''], i) => ({
    id: i + 1,
    taller,
    address: `${name}@losalamos.example`,
    status: 'active',
    display_name,
  }));

/** Opens a mailbox that can send and receive at once. */
export function openMailbox({ mailboxes }: World, own: Omit<Own<Buzon>, 'id' | 'status'>) {
  const mailbox = { ...own, id: nextId(mailboxes), status: 'active' };
  mailboxes.push(mailbox);
  return mailbox;
}
