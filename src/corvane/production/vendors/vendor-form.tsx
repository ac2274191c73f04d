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
        <TextField label="Name" required placeholder="Vendor name" {...WORDS} {...text('name')} />
        <TextField label="Street" placeholder="Street" {...WORDS} {...text('street')} />
        <FieldPair>
          <TextField label="City" placeholder="City" {...WORDS} {...text('city')} />
          <TextField label="State" placeholder="State" {...WORDS} {...text('state')} />
        </FieldPair>
        <FieldPair>
          <TextField
            label="Zip code"
            placeholder="Zip code"
            keyboardType="number-pad"
            {...text('zipcode')}
          />
          <TextField label="Country" placeholder="Country" {...WORDS} {...text('country')} />
        </FieldPair>
        <TextField
          label="Email"
          placeholder="Email"
          keyboardType="email-address"
          {...LETTERS}
          {...text('email')}
        />
        <FieldPair>
          <TextField
            label="Phone"
            placeholder="Phone"
            keyboardType="phone-pad"
            {...text('phone')}
          />
          <TextField label="Other" placeholder="Other" {...WORDS} {...text('other')} />
        </FieldPair>
        <TextField
          label="Website"
          placeholder="https://..."
          keyboardType="url"
          {...LETTERS}
          {...text('website')}
        />
      </>
    )}
  </SupplyForm>
);

const WORDS = { autoCapitalize: 'words', autoCorrect: false } as const;
const LETTERS = { autoCapitalize: 'none', autoCorrect: false } as const;
