import { textOf } from '@/core/api/answers';
import type { Cliente } from '@/workshop/records/types';

/** All phone numbers of a client. Some records only have the single number `telefono`. */
export const phonesOf = ({ telefonos, telefono }: Cliente) => rowsOrOne(telefonos, telefono);
export const emailsOf = ({ emails, email }: Cliente) => rowsOrOne(emails, email);

/**
 * Returns the texts of a list or, if it has none, the single value. The server may send a phone as
 * a number.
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
