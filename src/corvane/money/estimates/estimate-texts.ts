import { wholeName } from '@/corvane/money/contact-texts';
import type { Estimate } from '@/corvane/records/estimates/estimate';

/** Whom an estimate is for, or an empty text. */
export const clientOf = ({ company_name, client_name, client, contact }: Estimate): string =>
  company_name ||
  client_name ||
  client?.company_name ||
  wholeName(client) ||
  contact?.company_name ||
  wholeName(contact);

/** What people call an estimate by. */
export const estimateNumber = ({ number, id }: Estimate): string => String(number || id);

export const rowTitle = (estimate: Estimate): string =>
  clientOf(estimate) ||
  estimate.estimate_number ||
  String(estimate.number || `Estimate #${estimate.id}`);

/** Whether what was typed names the customer or the estimate. */
export function isFound(estimate: Estimate, typed: string): boolean {
  const { id, estimate_number } = estimate;
  const words = `${clientOf(estimate)} ${estimate_number ?? ''} #${id}`;
  return words.toLowerCase().includes(typed.trim().toLowerCase());
}

/** Where it stands, as a word that is the same in all its records. */
export function statusKey({ status }: Estimate): string {
  const word = typeof status === 'object' ? status?.type || status?.slug || status?.name : status;
  return String(word ?? '').toLowerCase();
}
