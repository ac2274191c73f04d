import { isRecord, recordsOf, textOf, type Fields } from '@/core/api/answers';
import type { FileEntry, FileFolder } from '@/corvane/records/files/file-records';

/** A file as the file manager shows it: the server's record, with these fields always there. */
export type ManagedFile = FileEntry & {
  id: number | string;
  name: string;
  original_name: string;
  file_type: string;
  size: number | string;
  url: string | null;
  starred: boolean;
};

export type ManagedFolder = FileFolder & {
  id: number | string;
  name: string;
  file_count: number;
  children_count: number;
};

/** The open folder or one of its ancestors. */
export type Breadcrumb = { id: number | string; name: string };

/** The files or folders in a response of the file API. */
export function toArray(body: unknown): Fields[] {
  if (Array.isArray(body)) return recordsOf(body);
  if (!isRecord(body)) return [];
  return recordsOf([body.data, body.files, body.folders].find(Array.isArray));
}

export function normalizeFile(row: FileEntry): ManagedFile {
  const { name_file, name, original_name, type_file, file_type, mime_type } = row;
  return {
    ...row,
    id: row.id || '',
    name: firstText(name_file, name, original_name),
    original_name: firstText(name_file, original_name, name),
    file_type: firstText(type_file, file_type, textOf(mime_type).split('/')[0]),
    size: row.size ?? 0,
    url: firstText(row.url, row.file_url, row.path) || null,
    starred: !!(row.is_starred ?? row.starred),
  };
}

export function normalizeFolder(row: FileFolder): ManagedFolder {
  return {
    ...row,
    id: row.id || '',
    name: firstText(row.name_folder, row.name),
    file_count: row.files_count ?? row.file_count ?? 0,
    children_count: row.children_count ?? 0,
  };
}

const firstText = (...texts: unknown[]) => texts.map(textOf).find(Boolean) ?? '';
