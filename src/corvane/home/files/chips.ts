import type { FilterChipItem } from '@/corvane/kit/ui/filter-chips';

import type { FileFilter } from './use-file-manager';

export type Chip = FileFilter | 'trash';

export const CHIPS: (FilterChipItem & { key: Chip })[] = [
  { key: 'all', label: 'All Files' },
  { key: 'images', label: 'Images' },
  { key: 'videos', label: 'Videos' },
  { key: 'documents', label: 'Documents' },
  { key: 'recent', label: 'Recent' },
  { key: 'starred', label: 'Starred' },
  { key: 'trash', label: 'Trash' },
];

/** Turns an unchecked value, such as a route parameter, into a chip's key; 'all' if unknown. */
export const chipOf = (key: unknown): Chip => CHIPS.find((chip) => chip.key === key)?.key ?? 'all';
