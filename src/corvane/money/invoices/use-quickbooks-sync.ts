import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { InvoiceAnswer } from '@/corvane/records/invoices/read-invoice';

import { makeCopy, syncCopy } from './invoices-api';

/** Brings an invoice's copy in QuickBooks up to date, or makes one where there is none. */
export function useQuickBooksSync(id: number) {
  const { busy, run } = useOneAtATime();

  const sync = ({ invoice: { order_id }, qb }: InvoiceAnswer) =>
    run(async () => {
      const linked = !!qb?.has_qb_link;
      if (!linked && !order_id) return showAlert('QuickBooks', NO_ORDER);
      try {
        const said = await (linked ? syncCopy(id) : makeCopy(order_id!, id));
        const done = linked ? 'Synced with QuickBooks' : 'Linked to QuickBooks';
        showAlert('QuickBooks', said || done);
      } catch (failure) {
        const title = linked ? 'QuickBooks sync failed' : 'QuickBooks link failed';
        showAlert(title, serverMessage(failure) ?? 'Could not reach QuickBooks');
      }
    });

  return { syncing: busy, sync };
}

const NO_ORDER = 'This invoice has no linked order, so it cannot be sent to QuickBooks yet.';
