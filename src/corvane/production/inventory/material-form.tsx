import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { SupplyForm, typed, type FormFrame } from '@/corvane/production/supplies/supply-form';

import type { Material } from './material';
import { MATERIALS } from './materials';

export type MaterialFormValues = ReturnType<typeof valuesOf>;

const valuesOf = (material: Material) => ({
  color: typed(material.color),
  price_per_unit: typed(material.price_per_unit),
  stock: typed(material.stock, '0'),
  unit: typed(material.unit),
  department: typed(material.department),
  vendor_link: typed(material.vendor_link),
  description: typed(material.description),
  status: typed(material.status, '1'),
});

type Props = FormFrame & {
  /** Without one a new material is added. */
  material: Material | null;
};

/** Mount it when it opens. */
export const MaterialForm = ({ material, ...frame }: Props) => (
  <SupplyForm
    {...frame}
    kind={MATERIALS}
    row={material}
    title={{ add: 'Add Item', edit: 'Edit Item' }}
    valuesOf={valuesOf}
    required={{ field: 'price_per_unit', message: 'Price per unit is required.' }}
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
