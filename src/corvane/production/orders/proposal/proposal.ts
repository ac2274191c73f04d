import { recordIn, textOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

/** The PDF that the customer gets to see of an order. */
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

/** Not looked up after a failure: the proposal's status doesn't tell whether this email went out. */
export const sendProposal = (order_id: string, cc_emails: string[]): Promise<unknown> =>
  api.post('admin/send-proposal', { order_id, cc_emails });
