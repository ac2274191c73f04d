import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { SupplyForm, typed, type FormFrame } from '@/corvane/production/supplies/supply-form';

import type { Vendor } from './vendor';
import { VENDORS } from './vendors';

const valuesOf = (vendor: Vendor) => ({
  name: typed(vendor.name),
  street: typed(vendor.street),
  city: typed(vendor.city),
  state: typed(vendor.state),
  zipcode: typed(vendor.zipcode),
  country: typed(vendor.country),
  email: typed(vendor.email),
  phone: typed(vendor.phone),
  other: typed(vendor.other),
  website: typed(vendor.website),
  status: typed(vendor.status, '1'),
});

type Props = FormFrame & {
  /** Without one a new vendor is added. */
  vendor: Vendor | null;
};

/** Mount it when it opens. */
export const VendorForm = ({ vendor, ...frame }: Props) => (
  <SupplyForm
    {...frame}
    kind={VENDORS}
    row={vendor}
    title={{ add: 'New Vendor', edit: 'Edit Vendor' }}
    valuesOf={valuesOf}
    required={{ field: 'name', message: 'Please complete all fields.' }}
  >
    {(text) => (
      <>
        <TextField label="Name" required kind="name" placeholder="Vendor name" {...text('name')} />
        <TextField label="Street" kind="name" placeholder="Street" {...text('street')} />
        <FieldPair>
          <TextField label="City" kind="name" placeholder="City" {...text('city')} />
          <TextField label="State" kind="name" placeholder="State" {...text('state')} />
        </FieldPair>
        <FieldPair>
          <TextField
            label="Zip code"
            placeholder="Zip code"
            keyboardType="number-pad"
            {...text('zipcode')}
          />
          <TextField label="Country" kind="name" placeholder="Country" {...text('country')} />
        </FieldPair>
        <TextField label="Email" kind="email" placeholder="Email" {...text('email')} />
        <FieldPair>
          <TextField label="Phone" kind="phone" placeholder="Phone" {...text('phone')} />
          <TextField label="Other" kind="name" placeholder="Other" {...text('other')} />
        </FieldPair>
        <TextField label="Website" kind="link" placeholder="https://..." {...text('website')} />
      </>
    )}
  </SupplyForm>
);
