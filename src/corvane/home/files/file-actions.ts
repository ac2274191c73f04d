import type { FilePart } from '@/core/device/files';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';

import { fileManagerService } from './file-manager-service';
import { normalizeFolder, toArray, type ManagedFolder } from './managed-files';

type Id = number | string;

/** What people do to files and folders. Whoever calls it reloads the lists. */
export const fileActions = {
  upload: (file: FilePart, folder?: Id | null) => fileManagerService.uploadFile(file, folder),
  rename: (id: Id, name_file: string) => fileManagerService.updateFile(id, { name_file }),
  renameFolder: (id: Id, name: string) => fileManagerService.updateFolder(id, { name }),
  move: (id: Id, folder: Id | null) => fileManagerService.moveFile(id, folder),
  remove: (id: Id) => fileManagerService.deleteFile(id),
  removeFolder: (id: Id) => fileManagerService.deleteFolder(id),
  restore: (id: Id) => fileManagerService.restoreFile(id),
  restoreFolder: (id: Id) => fileManagerService.restoreFolder(id),
  star: (id: Id) => fileManagerService.toggleStar(id),
  emptyTrash: () => fileManagerService.emptyTrash(),
  createFolder: (name: string, parent_id?: Id | null) =>
    createOnce<ManagedFolder>({
      kind: `folder in ${parent_id}`,
      sent: { name, parent_id },
      make: async () => {
        const workstation_id = getWorkstationId() ?? '';
        return recordIn(await fileManagerService.createFolder({ name, workstation_id, parent_id }));
      },
      list: async () =>
        toArray(await fileManagerService.listFolders({ parent_id })).map(normalizeFolder),
      inWords: (folder) => [folder.name],
    }),
};
