/*
 * Brings an invoice's copy in QuickBooks up to date. One function serves both cases: an invoice
 * that is already linked is synced, any other is created from its order. useJobs runs the request
 * and tells whether one is running, and the server's own message is preferred in the closing
 * alert.
 */
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { createInQuickBooks } from '@/corvane/records/invoices/quickbooks';
import type { InvoiceAnswer } from '@/corvane/records/invoices/read-invoice';

/** Updates an invoice's copy in QuickBooks, or creates it if there is none. */
export function useQuickBooksSync(id: number) {
  const { running, run } = useJobs(`invoice ${id}`, `Invoice #${id}`);

  const sync = async ({ invoice: { order_id }, qb }: InvoiceAnswer) => {
    const linked = !!qb?.has_qb_link;
    // Creating the copy needs the order's id, while syncing an existing one doesn't. So a linked
    // invoice passes even without an order.
    if (!linked && !order_id) return showAlert('QuickBooks', NO_ORDER);
    // Assigned inside the job, because `run` itself reports just whether it succeeded.
    let answer: any;
    const done = await run(
      'sync',
      async () => {
        answer = linked
          ? (await api.post(syncPath(id))).data
          : await createInQuickBooks(order_id!, id);
      },
      linked ? 'QuickBooks sync failed' : 'QuickBooks link failed',
      { whyNot: 'Could not reach QuickBooks' },
    );
    // Stays undefined if the request failed or the server sent no message.
    const said = answer?.data?.message;
    if (done)
      showAlert('QuickBooks', said || (linked ? 'Synced with QuickBooks' : 'Linked to QuickBooks'));
  };

  return { syncing: running === 'sync', sync };
}

const syncPath = (id: number) => path`admin/quickbooks/invoices/${id}/force-sync`;

const NO_ORDER = 'This invoice has no linked order, so it cannot be sent to QuickBooks yet.';
