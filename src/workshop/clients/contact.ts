import { textOf } from '@/core/api/answers';
import type { Cliente } from '@/workshop/records/types';

/** All phone numbers of a client. Some records only have the single number `telefono`. */
export const phonesOf = ({ telefonos, telefono }: Cliente) => rowsOrOne(telefonos, telefono);
export const emailsOf = ({ emails, email }: Cliente) => rowsOrOne(emails, email);

/**
 * Returns the entries of `rows` or, if there are none, `one`. Converts them to texts, since the
 * server may send a phone number as a number.
 */
function rowsOrOne(rows: unknown, one: unknown): string[] {
  const texts = Array.isArray(rows) ? rows.map(textOf).filter(Boolean) : [];
  return texts.length ? texts : [textOf(one)].filter(Boolean);
}

export const callAddress = (phone: string) => `tel:${phone.replace(/[^0-9+]/g, '')}`;
export const mailAddress = (email: string) => `mailto:${encodeURIComponent(email)}`;

/** The line under a client's name in a list. */
export const contactLine = ({ empresa, telefono, email }: Cliente): string =>
  [empresa, telefono, email].filter(Boolean).join(' · ') || 'Sin contacto';
