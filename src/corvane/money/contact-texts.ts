import { fullName } from '@/corvane/kit/format/names';

/** The contact fields that estimates and invoices use, from a full contact record or from a picker. */
export type DocumentContact = {
  id?: number | string | null;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  phone?: string | null;
  user?: { email?: string | null } | null;
  state?: unknown;
  address?: unknown;
};

type Maybe<T> = T | null | undefined;

/** A contact's full name. Empty if there is none, because each screen has its own fallback. */
export const contactDisplayName = (contact: Maybe<DocumentContact>): string =>
  fullName(contact?.name, contact?.lastname, '');

/** A person's full name. Doesn't repeat the last name if the first name already includes it. */
export function wholeName(
  person: Maybe<{ name?: string | null; lastname?: string | null }>,
): string {
  const [name = '', lastname = ''] = [person?.name?.trim(), person?.lastname?.trim()];
  const isWhole = name.toLowerCase().endsWith(lastname.toLowerCase());
  return name && isWhole ? name : `${name} ${lastname}`.trim();
}

/**
 * A contact's email address, or that of their user account if the field is missing. An empty string was
 * cleared on purpose and is returned as it is.
 */
export const contactEmail = (contact: Maybe<DocumentContact>): string | null =>
  contact?.email ?? contact?.user?.email ?? null;

/** A contact's US state as two capital letters, or an empty string if unknown. */
export function contactState(contact: Maybe<DocumentContact>): string {
  const { address } = contact ?? {};
  const state = contact?.state ?? (address as Maybe<{ state?: unknown }>)?.state;
  return typeof state === 'string' && state.length >= 2 ? state.slice(0, 2).toUpperCase() : '';
}
