/*
 * Opens a payment link or receipt by its address and, if `openLink` reports failure, shows an
 * alert worded for that kind.
 */
import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';

export const openPaymentLink = (address: string) =>
  openOr(address, 'The payment link is unavailable.');

export const openReceipt = (address: string) => openOr(address, 'The receipt can’t be opened.');

async function openOr(address: string, excuse: string): Promise<void> {
  if (!(await openLink(address))) showAlert('Could not open link', excuse);
}
