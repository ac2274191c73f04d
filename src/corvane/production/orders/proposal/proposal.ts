import { recordIn, textOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

/** The PDF that offers an order to the customer. */
export type Proposal = { url: string; name: string; status: string };

export const proposalPath = (orderId: string) => path`admin/orders/${orderId}/proposal-url`;

/** The proposal in a response, or null if the order has none yet. */
export function selectProposal(body: unknown): { proposal: Proposal | null } {
  const info = recordIn(body);
  const url = textOf(info.url);
  if (info.exists !== true || !url) return { proposal: null };
  const name = textOf(info.name_file) || 'Proposal.pdf';
  return { proposal: { url, name, status: textOf(info.proposal_status) || 'Uploaded' } };
}

/**
 * Emails an order's proposal. After a lost response, the app doesn't check whether the email went out:
 * the proposal's status doesn't tell.
 */
export const sendProposal = (order_id: string, cc_emails: string[]): Promise<unknown> =>
  api.post('admin/send-proposal', { order_id, cc_emails });
