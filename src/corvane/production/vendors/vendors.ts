import { path } from '@/core/api/path';
import type { SupplyKind } from '@/corvane/production/supplies/supply';

import { selectVendor, type Vendor } from './vendor';

export const VENDORS: SupplyKind<Vendor> = {
  noun: 'vendor',
  listPath: 'admin/vendors',
  createPath: 'admin/vendor',
  recordPath: (id) => path`admin/vendor/${id}`,
  select: selectVendor,
  nameOf: ({ name }) => name,
  empty: {
    name: '',
    street: '',
    city: '',
    state: '',
    zipcode: '',
    country: '',
    email: '',
    phone: '',
    other: '',
    website: '',
    status: '1',
  },
};
