import type { BandejaCorreo, Buzon } from './types';

/** The mailbox that was chosen, or the workshop's default where that is none of its own. */
export const mailboxOf = (box: BandejaCorreo, chosen: number | undefined): Buzon =>
  box.mailboxes?.find(({ id }) => id === chosen) ?? box;

/** Whether a mailbox can send and receive. */
export const isUsable = ({ status }: Buzon): boolean =>
  status === 'active' || status === 'local_test';

/** A name with its address, as mails have it, or the address alone. */
export const nameAndAddress = (name: string | null | undefined, address: string): string =>
  name ? `${name} <${address}>` : address;
