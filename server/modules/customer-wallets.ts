import type { ContactWallet, WalletTransaction } from '@/corvane/customers/contacts/wallet';
import { sumOf } from '@/corvane/kit/format/cents';

import { rowById } from '../answers';
import type { FirmOrder } from '../books/firm-orders';
import { DAY } from '../clock';
import { listAnswer } from '../firm-records';
import type { Api, Ctx } from '../types';

/** For the deposit. */
const WAITING = 1;
const MANUFACTURING = 5;

/** Customers pay half of an order before it is begun. It stays theirs until then. */
function movementsOf({ id, total, design_started_at, order_status_id }: FirmOrder) {
  const amount = Math.round(Number(total) / 2);
  const paid = `${design_started_at!.replace(' ', 'T')}Z`;
  const begun = new Date(Date.parse(paid) + 5 * DAY).toISOString();
  const deposit: WalletTransaction = {
    id: id * 10 + 1,
    type: 'credit',
    amount,
    description: `Deposit for order #${id}`,
    created_at: paid,
  };
  const use: WalletTransaction = {
    id: id * 10 + 2,
    type: 'debit',
    amount,
    description: `Materials for order #${id}`,
    created_at: begun,
  };
  return order_status_id < MANUFACTURING ? [deposit] : [use, deposit];
}

function transactionsOf(c: Ctx): WalletTransaction[] {
  const { contacts, firmOrders } = c.get('world');
  const contact = rowById(c, contacts);
  return firmOrders.orders
    .filter(
      ({ person_id, order_status_id }) => person_id === contact.id && order_status_id > WAITING,
    )
    .flatMap(movementsOf);
}

export function paths(api: Api) {
  api.get('/admin/contact/:id/wallet', (c) => {
    const rows = transactionsOf(c);
    const total = (type: string) =>
      sumOf(rows.filter((row) => row.type === type).map(({ amount }) => amount));
    const [total_credits, total_debits] = [total('credit'), total('debit')];
    const balance = total_credits - total_debits;
    const wallet: ContactWallet = { balance, total_credits, total_debits };
    return c.json({ data: { wallet } });
  });
  api.get('/admin/contact/:id/wallet/transactions', (c) => listAnswer(c, transactionsOf(c)));
}
