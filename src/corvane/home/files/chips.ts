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

/** The chip key for an unchecked value: 'all' if the value is no known key. */
export const chipOf = (key: unknown): Chip => CHIPS.find((chip) => chip.key === key)?.key ?? 'all';
