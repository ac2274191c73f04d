import { textOf } from '@/core/api/answers';

import type { ContactoMensajes, MensajeDirecto } from './api';

/** The contacts whose name contains the search text. Contacts without a name are left out. */
export function matchingContacts(contacts: ContactoMensajes[], search: string): ContactoMensajes[] {
  const wanted = search.toLowerCase();
  return contacts.filter(({ name }) => {
    const known = textOf(name).toLowerCase();
    return known && known.includes(wanted);
  });
}

/** The line under a contact's name: the last message, or an invitation to start a conversation. */
export function lastLine({ last_message: last }: ContactoMensajes): string {
  if (!last) return 'Iniciar conversación';
  return `${last.is_from_me ? 'Tú: ' : ''}${last.message || 'Archivo adjunto'}`;
}

/** Whether a message is the last one that the contact list shows for its conversation. */
export const isLast = (
  { last_message: last }: ContactoMensajes,
  { message }: MensajeDirecto,
): boolean => !!last && (last.message || '') === (message || '');
