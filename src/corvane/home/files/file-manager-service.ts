import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

type Id = number | string;
type Query = Record<string, unknown>;

/** Leaves out what says nothing. 0 and false say something. */
export const cleanParams = (params: Query): Query =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value != null && value !== ''));

const get = async (address: string, params?: Query) => (await api.get(address, { params })).data;
const post = async (address: string, body?: object) => (await api.post(address, body)).data;
const put = async (address: string, body: object) => (await api.put(address, body)).data;
const remove = async (address: string, params?: Query) =>
  (await api.delete(address, { params })).data;

/** The firm's file store: each operation is one request and gives back the answer's body. */
export const fileManagerService = {
  listFiles: (query: Query = {}) => get('admin/files-manager', cleanParams(query)),
  listRecentFiles: ({ limit = 20, workstation_id }: { limit?: number; workstation_id?: Id }) =>
    get('admin/files-manager/recents', cleanParams({ limit, workstation_id })),
  listStarredFiles: (workstation_id?: Id) =>
    get('admin/files-manager/starred', cleanParams({ workstation_id })),
  getFile: (id: Id, trashed = false) =>
    get(path`admin/files-manager/${id}`, trashed ? { trashed: 1 } : undefined),
  updateFile: (id: Id, body: object) => put(path`admin/files-manager/${id}`, body),
  moveFile: (id: Id, folder_id: Id | null) =>
    post(path`admin/files-manager/${id}/move`, { folder_id }),
  /** To the trash; what is there already is gone for good. */
  deleteFile: (id: Id) => remove(path`admin/files-manager/${id}`),
  restoreFile: (id: Id) => post(path`admin/files-manager/${id}/restore`),
  toggleStar: (id: Id) => post(path`admin/files-manager/${id}/star`),
  emptyTrash: () => remove('admin/files-manager', { empty_trash: true }),

  createFolder: ({
    name,
    workstation_id,
    parent_id,
    status = 1,
  }: {
    name: string;
    workstation_id: Id;
    parent_id?: Id | null;
    status?: number;
  }) =>
    post('admin/folder-manager', {
      name,
      workstation_id,
      status,
      ...(parent_id ? { parent_id } : null),
    }),
  listFolders: (query: Query = {}) => get('admin/folder-manager', cleanParams(query)),
  getFolder: (id: Id) => get(path`admin/folder-manager/${id}`),
  updateFolder: (id: Id, body: object) => put(path`admin/folder-manager/${id}`, body),
  deleteFolder: (id: Id) => remove(path`admin/folder-manager/${id}`),
  restoreFolder: (id: Id) => post(path`admin/folder-manager/${id}/restore`),
};
