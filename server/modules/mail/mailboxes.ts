/*
 * Creates the sample workshop's mailboxes and appends new ones to the world's list, all active
 * from the start.
 */
import type { Buzon } from '@/workshop/mail/types';

import { nextId } from '../../answers';
import { taller } from '../../books/sales';
import type { Own, World } from '../../types';

/**
 * The ids must agree with the order of BOXES in letters.ts. It refers to a const defined below, so
 * call it after the module has loaded.
 */
export const makeMailboxes = (): Own<Buzon>[] => [
  mailbox(1, 'hola', 'Tapicería Los Álamos'),
  mailbox(2, 'admin', 'Los Álamos · Administración'),
  mailbox(3, 'marta', ''),
];

const mailbox = (id: number, name: string, display_name: string) => ({
  id,
  taller,
  address: `${name}@losalamos.example`,
  status: 'active',
  display_name,
});

/** Gives a workshop another mailbox, ready to use. */
export function addMailbox(
  { mail }: World,
  taller: number,
  address: string,
  display_name = '',
): Own<Buzon> {
  const added = { id: nextId(mail.mailboxes), taller, address, status: 'active', display_name };
  mail.mailboxes.push(added);
  return added;
}
