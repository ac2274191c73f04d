/*
 * Lists the files of an order that don't belong to another tab, and lets the user upload more to
 * the same order. The proposal is queried just for its file name, which plainDocuments uses to
 * leave that file out.
 */
import { fieldsOf, textOf } from '@/core/api/answers';
import { useQuery } from '@/corvane/kit/data/use-query';
import { FilesSection } from '@/corvane/records/files/files-section';

import { readDocuments } from './order-api';
import type { OrderTabProps } from './order-tab';
import { plainDocuments } from './plain-documents';
import { proposalPath } from './proposal/proposal';

type Props = Pick<OrderTabProps, 'files' | 'orderId'>;

/** An order's documents. Proposals, estimates, invoices and receipts are left to other tabs. */
export function DocumentsTab({ files, orderId }: Props) {
  // The list doesn't wait for this answer. It is filtered again once the name arrives.
  const proposal = useQuery(proposalPath(orderId), undefined, readFileName);
  return (
    <FilesSection
      title="Documents"
      files={plainDocuments(files, proposal.data)}
      emptyLabel="No documents yet."
      upload={{
        owner: `order ${orderId}`,
        endpoint: 'admin/save-order-files',
        fields: { order_id: orderId },
        // Fetches the documents again, because the `files` prop is only as recent as the order's
        // last load.
        readFiles: () => readDocuments(orderId),
      }}
    />
  );
}

/**
 * The name is nested in the answer, at `data.name_file`.
 */
const readFileName = (body: unknown) => textOf(fieldsOf(fieldsOf(body).data).name_file);
