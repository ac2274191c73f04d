import type { FileEntry } from '@/corvane/records/files/file-records';

import { addressIn } from './answers';
import { seesAmounts } from './modules/role-permissions';
import type { Ctx } from './types';

export const receiptAddress = (c: Ctx, id: number) => addressIn(c, `/admin/receipts/${id}.pdf`);

/** The receipts of an order as files, newest first. Users who may not see amounts get none. */
export const receiptFiles = (c: Ctx, order: number): FileEntry[] =>
  c
    .get('world')
    .invoices.filter(({ order_id }) => order_id === order && seesAmounts(c))
    .flatMap(({ receipts }) => receipts)
    .map(({ id, created_at }) => ({
      id,
      name: `R-${id}.pdf`,
      type_file: 'pdf',
      mime_type: 'application/pdf',
      source: 'receipt',
      source_label: `Receipt #${id}`,
      created_at,
      url: receiptAddress(c, id),
    }));
