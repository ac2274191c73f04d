import { wholeName } from '@/corvane/money/contact-texts';
import type { Estimate } from '@/corvane/records/estimates/estimate';

/** The name of an estimate's company or contact, or an empty string if unknown. */
export const clientOf = ({ company_name, client_name, client, contact }: Estimate): string =>
  company_name ||
  client_name ||
  client?.company_name ||
  wholeName(client) ||
  contact?.company_name ||
  wholeName(contact);

/** An estimate's number, or its id if it has none. */
export const estimateNumber = ({ number, id }: Estimate): string => String(number || id);

export const rowTitle = (estimate: Estimate): string =>
  clientOf(estimate) ||
  estimate.estimate_number ||
  String(estimate.number || `Estimate #${estimate.id}`);

/** Whether a search text matches the estimate's customer or number. */
export function isFound(estimate: Estimate, typed: string): boolean {
  const { id, estimate_number } = estimate;
  const words = `${clientOf(estimate)} ${estimate_number ?? ''} #${id}`;
  return words.toLowerCase().includes(typed.trim().toLowerCase());
}

/** An estimate's status in lower case. Some responses have it as a string, others as an object. */
export function statusKey({ status }: Estimate): string {
  const word = typeof status === 'object' ? status?.type || status?.slug || status?.name : status;
  return String(word ?? '').toLowerCase();
}
