/*
 * Shows the files linked to a contact and lets the user upload more. The query loads the files,
 * and `FilesSection` gets them together with what it needs to upload and to read the list again.
 */
import { api } from '@/core/api/client';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { RecordView } from '@/corvane/kit/ui/record-view';
import type { FileEntry } from '@/corvane/records/files/file-records';
import { FilesSection } from '@/corvane/records/files/files-section';

import type { ContactTabProps } from './tab-props';

const FILES = 'admin/files-manager/by-entity';

export function DocumentsTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  // Serves both as the query's parameters and as the upload's fields, so a new file is linked to
  // the same person whose files are listed.
  const owner = { linkable_type: 'person', linkable_id: contactId };
  const documents = useQuery(FILES, owner, rowsIn<FileEntry>);
  return (
    <RecordView query={documents} loading="Loading documents…">
      {(files) => (
        <FilesSection
          title="Documents"
          files={files}
          upload={{
            owner: `contact ${contactId}`,
            endpoint: 'admin/files-manager/upload-linked',
            fields: owner,
            // Asks the server directly and not through the query above, with the same address and
            // parameters.
            readFiles: async () => rowsIn((await api.get(FILES, { params: owner })).data),
          }}
        />
      )}
    </RecordView>
  );
}
