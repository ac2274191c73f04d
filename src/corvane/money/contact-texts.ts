import { fullName } from '@/corvane/kit/format/names';

/** What documents read of a contact, whether a whole record or what a picker handed on. */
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

/** Empty for a contact without a name: each screen has its own fallback. */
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

/** An address that was emptied on purpose counts; only a missing one gives way to the account's. */
export const contactEmail = (contact: Maybe<DocumentContact>): string | null =>
  contact?.email ?? contact?.user?.email ?? null;

/** Two capital letters, or nothing. */
export function contactState(contact: Maybe<DocumentContact>): string {
  const { address } = contact ?? {};
  const state = contact?.state ?? (address as Maybe<{ state?: unknown }>)?.state;
  return typeof state === 'string' && state.length >= 2 ? state.slice(0, 2).toUpperCase() : '';
}
