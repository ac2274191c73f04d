import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { SupplyForm } from '@/corvane/production/supplies/supply-form';

import type { Vendor } from './vendor';
import { VENDORS } from './vendors';

type Props = {
  /** The vendor to edit. Null adds a new one. */
  vendor: Vendor | null;
  onClose: () => void;
};

/** Adds or edits a vendor. Mount it only while it is open. */
export const VendorForm = ({ vendor, onClose }: Props) => (
  <SupplyForm
    kind={VENDORS}
    row={vendor}
    title={{ add: 'New Vendor', edit: 'Edit Vendor' }}
    required={{ field: 'name', message: 'Please complete all fields.' }}
    onClose={onClose}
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
