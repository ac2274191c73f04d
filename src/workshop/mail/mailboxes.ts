import type { BandejaCorreo, Buzon } from './types';

/** The chosen mailbox, or the default one if the workshop has no mailbox with that id. */
export const mailboxOf = (box: BandejaCorreo, chosen: number | undefined): Buzon =>
  box.mailboxes?.find(({ id }) => id === chosen) ?? box;

/** Whether a mailbox can send and receive. */
export const isUsable = ({ status }: Buzon): boolean =>
  status === 'active' || status === 'local_test';

/**
 * Formats a name and an address as in "Ana <ana@example.com>". Without a name, returns the address.
 */
export const nameAndAddress = (name: string | null | undefined, address: string): string =>
  name ? `${name} <${address}>` : address;
