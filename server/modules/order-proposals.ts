import { rowById } from '../answers';
import type { Api } from '../types';
import { pdfAddress } from './estimates';

export function paths(api: Api) {
  // The customer was offered what became the order.
  api.get('/admin/orders/:id/proposal-url', (c) => {
    const { firmOrders, estimates } = c.get('world');
    const { id } = rowById(c, firmOrders.orders);
    const offered = estimates.find(({ order_id }) => order_id === id)?.versions.at(-1);
    if (!offered) return c.json({ data: { exists: false } });
    const proposal = { url: pdfAddress(c, offered), name_file: `P-${id}.pdf` };
    return c.json({ data: { exists: true, proposal_status: 'Approved', ...proposal } });
  });
}
