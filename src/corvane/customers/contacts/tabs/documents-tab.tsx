import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { RecordView } from '@/corvane/kit/ui/record-view';
import type { FileEntry } from '@/corvane/records/files/file-records';
import { FilesSection } from '@/corvane/records/files/files-section';

import type { ContactTabProps } from './tab-props';

export function DocumentsTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const owner = { linkable_type: 'person', linkable_id: contactId };
  const documents = useQuery('admin/files-manager/by-entity', owner, listOf<FileEntry>);
  return (
    <RecordView query={documents} loading="Loading documents…">
      {(files) => (
        <FilesSection
          title="Documents"
          files={files}
          uploadEndpoint="admin/files-manager/upload-linked"
          uploadFields={owner}
        />
      )}
    </RecordView>
  );
}
