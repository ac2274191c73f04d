import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Empty } from '@/corvane/kit/ui/state-views';
import type { FileEntry } from '@/corvane/records/files/file-records';
import { FilesSection } from '@/corvane/records/files/files-section';

import { documentsPath, readDocuments } from '../orders/order-api';

/** Shows the documents of a work order's order, since a work order has none of its own. */
export function WorkOrderDocuments({ orderId }: { orderId: number | string | null }) {
  const documents = useQuery(orderId ? documentsPath(orderId) : null, undefined, rowsIn<FileEntry>);
  if (!orderId) {
    return <Empty label="No linked order — documents unavailable." icon="document-outline" />;
  }
  return (
    <RecordView query={documents} loading="Loading documents…">
      {(files) => (
        <FilesSection
          files={files}
          emptyLabel="No documents yet."
          upload={{
            owner: `order ${orderId}`,
            endpoint: 'admin/files-manager/upload-linked',
            fields: { linkable_type: 'order', linkable_id: orderId },
            readFiles: () => readDocuments(orderId),
          }}
        />
      )}
    </RecordView>
  );
}
