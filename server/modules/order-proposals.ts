/*
 * Tells whether an order has a proposal and where its PDF is, and notes when it is mailed. The two
 * routes share the set of mailed orders: sending adds the order's id, after which the first route
 * reports Sent instead of Approved.
 */
import { found, rowById } from '../answers';
import type { Api } from '../types';
import { pdfAddress } from './estimates';
import { noteMail } from './invoices';

/** The orders whose proposal was mailed since the server began. */
export const seed = () => ({ mailed: new Set<number>() });

export function paths(api: Api) {
  // An order's proposal is the last version of the estimate that it was created from.
  api.get('/admin/orders/:id/proposal-url', (c) => {
    const { firmOrders, estimates, orderProposals } = c.get('world');
    const { id } = rowById(c, firmOrders.orders);
    // An order without an estimate and an estimate without versions both give undefined, which is
    // answered as a proposal that doesn't exist, not as an error.
    const offered = estimates.find(({ order_id }) => order_id === id)?.versions.at(-1);
    if (!offered) return c.json({ data: { exists: false } });
    const proposal_status = orderProposals.mailed.has(id) ? 'Sent' : 'Approved';
    const proposal = { url: pdfAddress(c, offered), name_file: `P-${id}.pdf` };
    return c.json({ data: { exists: true, proposal_status, ...proposal } });
  });

  api.post('/admin/send-proposal', (c) => {
    const { order_id, cc_emails } = c.get('body');
    const { firmOrders, orderProposals } = c.get('world');
    // The conversion lets the id arrive as a number or as text.
    const { id } = found(firmOrders.orders.find((order) => order.id === Number(order_id)));
    noteMail(c, `Proposal for order #${id}`, { client: cc_emails, admins: [] });
    // Follows noteMail, so that an order is marked only after its mail was noted. Sending again
    // changes nothing in the set.
    orderProposals.mailed.add(id);
    return c.json({ success: true });
  });
}
