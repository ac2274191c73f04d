import { textOf } from '@/core/api/answers';
import { API_ROOT } from '@/core/api/roots';
import type { FileEntry } from '@/corvane/records/files/file-records';

import type { Breadcrumb } from './managed-files';

/**
 * Where a file's content is. Not every record holds its address: the others are found by their
 * stored name, within the folder that holds them.
 */
export function resolveFileUrl(file: FileEntry, breadcrumbs: Breadcrumb[]): string | null {
  if (file.url) return file.url;
  const stored = textOf(file.name_strong);
  if (!stored || isDots(stored)) return null;

  const store = `${API_ROOT.replace(/\/$/, '')}/storage/assets/files`;
  if (!file.folder_id) return `${store}/uploads/${inAddress(stored)}`;
  const folder = textOf(file.folder?.name_folder) || textOf(breadcrumbs.at(-1)?.name);
  if (!folder || isDots(folder)) return null;
  return `${store}/folder_manager/${inAddress(folder)}/${inAddress(stored)}`;
}

/** Only what would lead elsewhere is encoded: "Job #4" would end at its "#". */
const inAddress = (name: string) => name.replace(/[%?#/\\]/g, encodeURIComponent);

/** An address goes up a folder there. */
const isDots = (name: string) => name === '.' || name === '..';
