import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';

import { mailAddress, pageAddress } from './outside-address';

/** Opens a web address as typed by a user, such as "example.com". */
export const openWeb = (text: string): Promise<void> => openOr(pageAddress(text), NO_PAGE);

/** Starts an email to this address in the device's mail app. */
export const openMail = (email: string): Promise<void> => openOr(mailAddress(email), NO_MAIL);

const NO_PAGE = 'This address can’t be opened.';
const NO_MAIL = 'No program on this device writes mail.';

async function openOr(address: string | null, excuse: string): Promise<void> {
  if (!address || !(await openLink(address))) showAlert('Could not open', excuse);
}
