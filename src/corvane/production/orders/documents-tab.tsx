import { fieldsOf, textOf } from '@/core/api/answers';
import { useQuery } from '@/corvane/kit/data/use-query';
import { FilesSection } from '@/corvane/records/files/files-section';

import { readDocuments } from './order-api';
import type { OrderTabProps } from './order-tab';
import { plainDocuments } from './plain-documents';
import { proposalPath } from './proposal/proposal';

type Props = Pick<OrderTabProps, 'files' | 'orderId'>;

/** What was added to an order. Proposals and the papers about money have tabs of their own. */
export function DocumentsTab({ files, orderId }: Props) {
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
        readFiles: () => readDocuments(orderId),
      }}
    />
  );
}

const readFileName = (body: unknown) => textOf(fieldsOf(fieldsOf(body).data).name_file);
