/*
 * Turns the file manager's operations into HTTP requests through the shared `api` client. Small
 * helpers wrap the HTTP verbs and unwrap the body, while uploads go through a multipart form that
 * can report progress. Optional query params and upload fields are stripped of blanks, but JSON
 * bodies for updates and moves are sent as given, nulls included. Nothing is caught here, so a
 * failed request rejects to the caller.
 */
import type { AxiosProgressEvent } from 'axios';

import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { inThisSpace } from '@/core/spaces/active-workstation';

type Id = number | string;
type Query = Record<string, unknown>;

/** Drops null, undefined and empty-string params. Keeps 0 and false. */
export const cleanParams = (params: Query): Query =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value != null && value !== ''));

const get = async (address: string, params?: Query) => (await api.get(address, { params })).data;
const post = async (address: string, body?: object) => (await api.post(address, body)).data;
const put = async (address: string, body: object) => (await api.put(address, body)).data;
/**
 * The params of a DELETE go into the query string, not into a body.
 */
const remove = async (address: string, params?: Query) =>
  (await api.delete(address, { params })).data;

/**
 * Blank fields are dropped before they are appended, because a form holds text and a null would
 * arrive as the word "null".
 */
async function upload(
  address: string,
  file: FilePart,
  fields: Query,
  onProgress?: (percent: number) => void,
) {
  const form = new FormData();
  const onUploadProgress =
    onProgress &&
    (({ loaded, total }: AxiosProgressEvent) => {
      // `total` is missing when the size of the request isn't known, and then no progress is
      // reported. For example, 512 of 2048 bytes gives 25.
      if (total) onProgress(Math.round((loaded * 100) / total));
    });
  // Wrapped before the first `await`, so that inThisSpace runs when the upload starts, not after
  // the file has been added. The request itself goes out only when `send` is called, with the form
  // complete.
  const send = inThisSpace(() => api.post(address, form, { ...UPLOAD, onUploadProgress }));
  await appendFile(form, 'file', file);
  for (const [name, value] of Object.entries(cleanParams(fields))) form.append(name, String(value));
  return (await send()).data;
}

/** The requests of the firm's file manager. Each returns the response body. */
export const fileManagerService = {
  // `|| null` makes a folder id of 0 count as none; cleanParams alone would keep the 0.
  uploadFile: (file: FilePart, folder_id?: Id | null, onProgress?: (percent: number) => void) =>
    upload('admin/files-manager', file, { folder_id: folder_id || null }, onProgress),
  uploadLinkedFile: (
    file: FilePart,
    linkable_type: string,
    linkable_id: Id,
    folder_id?: Id | null,
  ) =>
    upload('admin/files-manager/upload-linked', file, {
      linkable_type,
      linkable_id,
      folder_id: folder_id || null,
    }),
  listFiles: (query: Query = {}) => get('admin/files-manager', cleanParams(query)),
  listRecentFiles: ({ limit = 20, workstation_id }: { limit?: number; workstation_id?: Id }) =>
    get('admin/files-manager/recents', cleanParams({ limit, workstation_id })),
  listStarredFiles: (workstation_id?: Id) =>
    get('admin/files-manager/starred', cleanParams({ workstation_id })),
  listFilesByEntity: (linkable_type: string, linkable_id: Id) =>
    get('admin/files-manager/by-entity', { linkable_type, linkable_id }),
  // The flag is sent only when it is set; otherwise the request has no params at all.
  getFile: (id: Id, trashed = false) =>
    get(path`admin/files-manager/${id}`, trashed ? { trashed: 1 } : undefined),
  updateFile: (id: Id, body: object) => put(path`admin/files-manager/${id}`, body),
  // A null `folder_id` stays in the body, unlike in the list queries.
  moveFile: (id: Id, folder_id: Id | null) =>
    post(path`admin/files-manager/${id}/move`, { folder_id }),
  /** Moves a file to the trash. A file that is already there is deleted permanently. */
  deleteFile: (id: Id) => remove(path`admin/files-manager/${id}`),
  restoreFile: (id: Id) => post(path`admin/files-manager/${id}/restore`),
  toggleStar: (id: Id) => post(path`admin/files-manager/${id}/star`),
  // The same address as listFiles, told apart by `trashed`.
  getTrash: (per_page = 50) => get('admin/files-manager', { trashed: 1, per_page }),
  // There is no id in this address: the `empty_trash` param alone marks the request as one for the
  // whole trash.
  emptyTrash: () => remove('admin/files-manager', { empty_trash: true }),

  // `parent_id` is left out entirely when it is missing, null or 0, as spreading null adds no
  // keys.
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

  listTags: (workstation_id?: Id) => get('admin/file-tags', cleanParams({ workstation_id })),
  assignTag: (body: object) => post('admin/file-tags/assign', body),
  unassignTag: (body: object) => post('admin/file-tags/unassign', body),
};
