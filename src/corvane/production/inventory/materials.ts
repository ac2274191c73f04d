/*
 * Describes materials to the shared supply code: the paths for listing, creating and fetching
 * them, how to read a response, and the values that a blank form starts with.
 */
import { path } from '@/core/api/path';
import type { SupplyKind } from '@/corvane/production/supplies/supply';

import { selectDetail, type Material } from './material';

export const MATERIALS: SupplyKind<Material> = {
  noun: 'material',
  listPath: 'admin/inventory',
  createPath: 'admin/inventory',
  recordPath: (id) => path`admin/inventory/${id}`,
  // Uses the same reader as the profile screen and drops the notes.
  select: (body) => selectDetail(body).material,
  nameOf: ({ color }) => color,
  amounts: ['price_per_unit', 'stock'],
  empty: {
    color: '',
    price_per_unit: '',
    stock: '0',
    unit: '',
    department: '',
    vendor_link: '',
    description: '',
    status: '1',
  },
};
