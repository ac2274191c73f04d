import { textOf } from '@/core/api/answers';
import type { Cliente } from '@/workshop/records/types';

/** All phone numbers of a client. Some records have only the single one. */
export const phonesOf = ({ telefonos, telefono }: Cliente) => rowsOrOne(telefonos, telefono);
export const emailsOf = ({ emails, email }: Cliente) => rowsOrOne(emails, email);

/** Some servers send a phone as a number. */
function rowsOrOne(rows: unknown, one: unknown): string[] {
  const texts = Array.isArray(rows) ? rows.map(textOf).filter(Boolean) : [];
  return texts.length ? texts : [textOf(one)].filter(Boolean);
}

export const callAddress = (phone: string) => `tel:${phone.replace(/[^0-9+]/g, '')}`;
export const mailAddress = (email: string) => `mailto:${encodeURIComponent(email)}`;

/** The line under a client's name in a list. */
export const contactLine = ({ empresa, telefono, email }: Cliente): string =>
  [empresa, telefono, email].filter(Boolean).join(' · ') || 'Sin contacto';
