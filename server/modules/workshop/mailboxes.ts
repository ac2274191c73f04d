import type { Buzon } from '@/workshop/mail/types';

import { nextId } from '../../answers';
import { taller } from '../../books/sales';
import type { Own, World } from '../../types';

/** The mailboxes of all workshops and of the firm, each on its own domain. */
export const seed = (): Own<Buzon>[] =>
  [
    { taller, address: 'hola@losalamos.example', display_name: 'Tapicería Los Álamos' },
    { taller, address: 'admin@losalamos.example', display_name: 'Los Álamos · Administración' },
    { taller, address: 'marta@losalamos.example', display_name: '' },
    { taller: 4, address: 'hello@corvane.example', display_name: 'Corvane Chicago' },
  ].map((mailbox, i) => ({ ...mailbox, id: i + 1, status: 'active' }));

/** Creates an active mailbox for a workshop. */
export function openMailbox({ mailboxes }: World, own: Omit<Own<Buzon>, 'id' | 'status'>) {
  const mailbox = { ...own, id: nextId(mailboxes), status: 'active' };
  mailboxes.push(mailbox);
  return mailbox;
}
