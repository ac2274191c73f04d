import { textOf } from '@/core/api/answers';
import { API_ROOT } from '@/core/api/roots';
import type { FileEntry } from '@/corvane/records/files/file-records';

import type { Breadcrumb } from './managed-files';

/**
 * The URL of a file's content. For a record without one, it is built from the stored name and the
 * file's folder.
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

/**
 * Encodes only the characters that would change the URL's meaning: "Job #4" would end at its "#".
 */
const inAddress = (name: string) => name.replace(/[%?#/\\]/g, encodeURIComponent);

/** Whether a name is "." or "..", which mean the current and the parent folder in a URL. */
const isDots = (name: string) => name === '.' || name === '..';
