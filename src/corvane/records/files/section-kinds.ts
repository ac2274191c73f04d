import { textOf } from '@/core/api/answers';
import type { IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import type { FilterChipItem } from '@/corvane/kit/ui/filter-chips';

import type { FileEntry } from './file-records';

/*
 * Classifies the files attached to a record, such as an order. The file manager has its own rules in
 * `file-kinds`: there the file name's extension takes precedence over the stored type, and audio is a
 * kind of its own.
 */

type SectionKind = 'image' | 'video' | 'pdf' | '3d' | 'document';

const IMAGE_EXTENSIONS = 'jpg jpeg png gif webp svg heic heif bmp avif'.split(' ');
const VIDEO_EXTENSIONS = 'mp4 mov webm avi mkv m4v ogv'.split(' ');
const MODEL_EXTENSIONS = 'glb gltf obj fbx stl usdz dae 3ds ply'.split(' ');
/** The file extensions of the 3D models that the app can display. */
const VIEWABLE_MODEL_EXTENSIONS = ['glb', 'gltf', 'usdz'];

/** A file's name, from the first of its name fields that isn't missing. An empty name counts, too. */
const displayName = ({ name, name_file, filename }: FileEntry) =>
  textOf(name ?? name_file ?? filename);

/** A file's name for display. Without a name it is "File 1" for `place` 0, "File 2" for 1, and so on. */
export const shownName = (file: FileEntry, place: number): string =>
  displayName(file) || `File ${place + 1}`;

/** A file's extension: its stored type if that is at most five letters long, else the end of its name. */
export function extensionOf(file: FileEntry): string {
  const type = textOf(file.file_type).toLowerCase().replace('.', '');
  if (type.length >= 1 && type.length <= 5) return type;
  return /\.([a-z0-9]+)$/.exec(displayName(file).toLowerCase())?.[1] ?? '';
}

export function kindFor(file: FileEntry): SectionKind {
  const mime = textOf(file.mime_type).toLowerCase();
  const extension = extensionOf(file);
  if (mime.startsWith('image/') || IMAGE_EXTENSIONS.includes(extension)) return 'image';
  if (mime.startsWith('video/') || VIDEO_EXTENSIONS.includes(extension)) return 'video';
  if (mime.includes('pdf') || extension === 'pdf') return 'pdf';
  if (mime.startsWith('model/') || MODEL_EXTENSIONS.includes(extension)) return '3d';
  return 'document';
}

/** Whether the app can draw a 3D model. */
export const isViewableModel = (file: FileEntry): boolean =>
  kindFor(file) === '3d' && VIEWABLE_MODEL_EXTENSIONS.includes(extensionOf(file));

const ICONS: Record<SectionKind, IconName> = {
  image: 'document-outline',
  video: 'videocam-outline',
  pdf: 'document-text-outline',
  '3d': 'cube-outline',
  document: 'document-outline',
};

export const sectionIcon = (file: FileEntry): IconName => ICONS[kindFor(file)];

/** The ways in which the full-screen preview shows a file. */
export type PreviewKind = 'image' | 'video' | 'model' | 'file';

const PREVIEWS: Record<SectionKind, PreviewKind> = {
  image: 'image',
  video: 'video',
  pdf: 'file',
  '3d': 'model',
  document: 'file',
};

/** How the full-screen preview shows one of a record's files. */
export const sectionPreview = (file: FileEntry): PreviewKind => PREVIEWS[kindFor(file)];

type Group = 'media' | 'document' | '3d';

const GROUPS: Record<SectionKind, Group> = {
  image: 'media',
  video: 'media',
  pdf: 'document',
  '3d': '3d',
  document: 'document',
};

export const KIND_CHIPS: FilterChipItem[] = [
  { key: 'all', label: 'All' },
  { key: 'media', label: 'Media' },
  { key: 'document', label: 'Docs' },
  { key: '3d', label: '3D' },
];

export const isUnderChip = (file: FileEntry, chip: string): boolean =>
  chip === 'all' || GROUPS[kindFor(file)] === chip;

const SOURCE_COLORS = new Map([
  ['order', '#94a3b8'],
  ['estimate', '#47e5c1'],
  ['proposal', '#a78bfa'],
  ['comment', '#94a3b8'],
  ['work_order', '#22d3ee'],
  ['invoice', '#f59e0b'],
  ['receipt', '#3b82f6'],
]);

/** The colour that marks where a file comes from, such as an estimate or an invoice. */
export const sourceColor = ({ source }: FileEntry): string =>
  SOURCE_COLORS.get(source ?? '') ?? colors.textMuted;
