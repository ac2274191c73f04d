/*
 * Lays out the inputs for a material and leaves the rest to SupplyForm, which is given the
 * MATERIALS description, the row to edit, the titles and the required field. SupplyForm calls the
 * child function with `text`, and spreading `text('stock')`, for instance, ties an input to the
 * field of that name. The names match the keys of `empty` in MATERIALS; `status` is the one key
 * there without an input here. The price is marked as required twice, on its input and in the rule
 * passed to SupplyForm, so change both together.
 */
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { SupplyForm } from '@/corvane/production/supplies/supply-form';

import type { Material } from './material';
import { MATERIALS } from './materials';

type Props = {
  /** The material to edit. Null adds a new one. */
  material: Material | null;
  onClose: () => void;
};

/** Adds or edits a material. Mount it only while it is open. */
export const MaterialForm = ({ material, onClose }: Props) => (
  <SupplyForm
    kind={MATERIALS}
    row={material}
    title={{ add: 'Add Item', edit: 'Edit Item' }}
    required={{ field: 'price_per_unit', message: 'Price per unit is required.' }}
    onClose={onClose}
  >
    {(text) => (
      <>
        <TextField
          label="Color / Name"
          placeholder="e.g. V881 Coffee"
          autoCorrect={false}
          {...text('color')}
        />
        <FieldPair>
          <TextField label="Price per Unit" required kind="money" {...text('price_per_unit')} />
          <TextField label="Stock" placeholder="e.g. 61" autoCorrect={false} {...text('stock')} />
        </FieldPair>
        <FieldPair>
          <TextField label="Unit" placeholder="e.g. yards" autoCorrect={false} {...text('unit')} />
          <TextField
            label="Department"
            placeholder="Department"
            autoCorrect={false}
            {...text('department')}
          />
        </FieldPair>
        <TextField
          label="Vendor Link"
          kind="link"
          placeholder="https://..."
          {...text('vendor_link')}
        />
        <TextField
          label="Description"
          placeholder="Description"
          multiline
          autoCorrect={false}
          {...text('description')}
        />
      </>
    )}
  </SupplyForm>
);
