import { colors } from '@/corvane/kit/theme/tokens';
import type { FilterChipItem } from '@/corvane/kit/ui/filter-chips';

export const CATEGORIAS_CANONICAS = [
  'Do Not Contact',
  'Internal',
  'Customer - Active',
  'Customer - Past',
  'Lead',
  'Prospect',
];

export const CATEGORY_COLORS: Partial<Record<string, string>> = {
  'Do Not Contact': colors.danger,
  Internal: colors.info,
  'Customer - Active': '#34C759',
  'Customer - Past': '#5B9BF0',
  Lead: '#FF9F0A',
};

export const SIN_CATEGORIA = 'Uncategorized';

/** The filter chips of a contact list: "All", then one for each category that the server counts. */
export function chipsDeCategorias(counts?: Record<string, number> | null): FilterChipItem[] {
  const { all, ...categories } = counts ?? {};
  return [
    { key: '', label: 'All', count: all },
    ...Object.entries(categories).map(([name, count]) => ({ key: name, label: name, count })),
  ];
}
