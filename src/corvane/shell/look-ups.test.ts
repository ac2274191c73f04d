/*
 * Tests what the app concludes when a write fails on the server but may have taken effect. The
 * constants and small functions build the records that it finds afterwards, and the table pairs
 * each write with two of them. The test body runs the write against the similar record, which must
 * end in an error, and then against its own result, which must succeed.
 */
import { answerWith } from '@/core/api/testing';
import { askYesOrNo } from '@/core/device/dialogs';
import { fileActions } from '@/corvane/home/files/file-actions';
import { requestMoneyOnce } from '@/corvane/money/wallet/money-once';
import { sendProposal } from '@/corvane/production/orders/proposal/proposal';
import { createInQuickBooks, deleteInQuickBooks } from '@/corvane/records/invoices/quickbooks';
import { recordPayment } from '@/corvane/records/invoices/record-payment';

// The mocked dialogs let the last assertion check that neither run put a question to the user.
jest.mock('@/core/device/dialogs');

const created_at = new Date().toISOString();
/**
 * The creation below passes 88 and expects a new link: finding 88 again proves nothing, while 89
 * is the new copy.
 */
const linkedTo = (qb_invoice_id: number) => ({
  invoice: { id: 12 },
  qb_sync_status: { has_qb_link: true, qb_invoice_id },
});
const cheque = { id: 1, total: 100, payment_method: 'Check', created_at };
/**
 * Amount, method and time are the same in both records, so only the reference can tell them apart:
 * `pay` sends No. 311, and No. 312 is another cheque.
 */
const paidWith = (reference: string) => ({
  id: 12,
  total: 900,
  receipts: [{ ...cheque, reference }],
});
const pay = () =>
  recordPayment(
    12,
    {
      amount: 100,
      payment_method: 'Check',
      payment_ref_num: 'No. 311',
      private_note: '',
      generate_receipt: true,
      send_email: false,
    },
    { client: [], admins: [] },
    [],
  );
/**
 * The amount is 20 in both records, so the person decides: the request goes to 7, and one to 6
 * must not count.
 */
const askedOf = (id: number) => ({
  outgoing: [{ id, amount: 20, from_person: { id }, created_at }],
});

// Each write gets a 500 response. The app then fetches the record, and finds either the result of
// that write (`ours`) or only something similar.
test.each<[string, () => Promise<unknown>, similar: object, ours: object | null]>([
  ['a payment', pay, paidWith('No. 312'), paidWith('No. 311')],
  [
    'a money request',
    () => requestMoneyOnce({ fromPersonId: 7, amount: 20, note: '' }, 'Owen'),
    askedOf(6),
    askedOf(7),
  ],
  ['a new copy in QuickBooks', () => createInQuickBooks(1, 12, 88), linkedTo(88), linkedTo(89)],
  [
    'a deletion in QuickBooks',
    () => deleteInQuickBooks(12),
    {},
    { invoice: { id: 12 }, qb_sync_status: { has_qb_link: false } },
  ],
  [
    'a proposal',
    () => sendProposal('1', []),
    { exists: true, url: 'a.pdf', proposal_status: 'Rejected' },
    null,
  ],
  ['a removed star', () => fileActions.star(3, false), { id: 3 }, { id: 3, is_starred: 0 }],
  ['a moved file', () => fileActions.move(3, null), { id: 3 }, { id: 3, folder_id: null }],
  [
    'a restored file',
    () => fileActions.restore('file', 3),
    { file: {} },
    { id: 3, deleted_at: null },
  ],
])('only its own result counts as %s', async (_, act, similar, ours) => {
  // Each call starts with its own `isSent`, so the second run doesn't inherit the first one's
  // write.
  const finding = (data: object) => {
    let isSent = false;
    // The assignment yields true, so `&&` goes on to 500: one expression notes the write and
    // refuses it.
    answerWith(({ method, url }) => {
      if (method !== 'get') return (isSent = true) && 500;
      // Before the write, fetching the invoice fails: a payment found there would prevent it.
      return !isSent && url!.includes('get-invoice') ? 500 : { data };
    });
    return act();
  };
  // A row with null for `ours`, the proposal, checks only the rejection.
  await expect(finding(similar)).rejects.toThrow('refused');
  if (ours) await finding(ours);
  expect(askYesOrNo).not.toHaveBeenCalled();
});
