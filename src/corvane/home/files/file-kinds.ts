import { textOf } from '@/core/api/answers';
import type { IconName } from '@/corvane/kit/icons/icon';
import type { FileEntry } from '@/corvane/records/files/file-records';
import type { PreviewKind } from '@/corvane/records/files/section-kinds';

type FileKind = 'image' | 'video' | 'audio' | 'pdf' | 'model' | 'document' | 'other';

const IMAGES = ['jpg', 'jpeg', 'png', 'gif', 'svg', 'webp', 'bmp', 'ico'];
const VIDEOS = ['mp4', 'mov', 'avi', 'webm', 'mkv'];
const DOCUMENTS = ['doc', 'docx', 'xls', 'xlsx', 'ppt', 'pptx', 'txt', 'csv', 'rtf', 'md'];
const DOCUMENT_MIMES = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats',
  'application/vnd.ms-excel',
  'application/vnd.ms-powerpoint',
  'text/plain',
  'text/csv',
];

const isDocumentMime = (mime: string) => DOCUMENT_MIMES.some((start) => mime.startsWith(start));

/** Rules for the kind of a file, by media type or file extension. The first match applies. */
const KINDS: [kind: FileKind, hasMime: (mime: string) => boolean, extensions: string[]][] = [
  ['image', (mime) => mime.startsWith('image/'), IMAGES],
  ['video', (mime) => mime.startsWith('video/'), VIDEOS],
  ['audio', (mime) => mime.startsWith('audio/'), ['mp3', 'wav', 'ogg', 'aac', 'm4a', 'flac']],
  ['pdf', (mime) => mime === 'application/pdf', ['pdf']],
  ['model', (mime) => mime.includes('model'), ['glb', 'gltf', 'obj', 'stl', 'usdz']],
  ['document', isDocumentMime, DOCUMENTS],
];

/** The kind of a file, from its media type or else from its file extension. */
export function getFileType(file: FileEntry): FileKind {
  const mime = textOf(file.mime_type);
  const name = textOf(file.name).toLowerCase();
  const extension = name.includes('.')
    ? name.slice(name.lastIndexOf('.') + 1)
    : textOf(file.file_type) || textOf(file.type_file);
  const row = KINDS.find(
    ([, hasMime, extensions]) => hasMime(mime) || extensions.includes(extension),
  );
  return row?.[0] ?? 'other';
}

const ICONS = {
  image: 'image-outline',
  video: 'videocam-outline',
  audio: 'musical-notes-outline',
  pdf: 'document-text-outline',
  model: 'cube-outline',
  document: 'document-text-outline',
  other: 'document-outline',
} as const satisfies Record<FileKind, IconName>;

export const fileIcon = (file: FileEntry): IconName => ICONS[getFileType(file)];

/** How the full-screen preview displays a file: as an image, a video, a 3D model or a document. */
export function previewKind(file: FileEntry): PreviewKind {
  const kind = getFileType(file);
  return kind === 'image' || kind === 'video' || kind === 'model' ? kind : 'file';
}

type FilteredKind = 'image' | 'video' | 'document';

const FILTERS = new Map<string, FilteredKind>([
  ['images', 'image'],
  ['videos', 'video'],
  ['documents', 'document'],
]);

/** The kind of files that a filter chip shows. Undefined for chips that don't filter by kind. */
export const getFileTypeFilter = (chip: string): FilteredKind | undefined => FILTERS.get(chip);

/**
 * Whether a file is listed under the filter chip for `kind`. Unlike `getFileType`, it ignores the
 * extension in the file's name, and counts a PDF as a document.
 */
export function matchesFilter(file: FileEntry, kind: FileKind): boolean {
  const mime = textOf(file.mime_type);
  const type = textOf(file.type_file) || textOf(file.file_type);
  switch (kind) {
    case 'image':
      return mime.startsWith('image/') || IMAGES.includes(type);
    case 'video':
      return mime.startsWith('video/') || VIDEOS.includes(type);
    case 'document':
      return isDocumentMime(mime) || type === 'pdf' || DOCUMENTS.includes(type);
    default:
      return false;
  }
}
