import type { Cliente } from '@/workshop/records/types';

/** All phone numbers of a client. Some records have only the single one. */
export const phonesOf = ({ telefonos, telefono }: Cliente) => rowsOrOne(telefonos, telefono);
export const emailsOf = ({ emails, email }: Cliente) => rowsOrOne(emails, email);

function rowsOrOne(rows?: string[] | null, one?: string | null): string[] {
  if (rows?.length) return rows;
  return one ? [one] : [];
}

export const callAddress = (phone: string) => `tel:${phone.replace(/[^0-9+]/g, '')}`;
export const mailAddress = (email: string) => `mailto:${encodeURIComponent(email)}`;

export const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

/** The line under a client's name in a list. */
export const contactLine = ({ empresa, telefono, email }: Cliente): string =>
  [empresa, telefono, email].filter(Boolean).join(' · ') || 'Sin contacto';
