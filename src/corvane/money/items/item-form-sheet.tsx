import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { decimalText } from '@/corvane/kit/format/decimal-text';
import { spacing } from '@/corvane/kit/theme/tokens';
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import type { Cart } from './cart';
import { EMPTY_ITEM_FORM, whyNoPrice, type ItemForm } from './item';
import { useOrderCategories } from './product-categories';

type Props = {
  visible: boolean;
  /** The line to edit. Without it, the sheet adds new lines. */
  initial?: ItemForm;
  cart: Pick<Cart, 'add' | 'line'>;
  onClose: () => void;
};

/** The form for one line of an estimate or a new invoice. Saves to the server's cart. */
export function ItemFormSheet({ visible, ...props }: Props) {
  return visible && <ItemFields key={props.initial?.id} {...props} />;
}

type NumberField = 'price' | 'quantity' | 'length' | 'width' | 'height';

function ItemFields({ initial, cart, onClose }: Omit<Props, 'visible'>) {
  const [category, setCategory] = useState('');
  const [told, setTold] = useState<string | null>(null);
  const form = useFormDraft({
    place: `cart line ${initial?.id ?? 'new'}`,
    title: initial ? 'Edit item' : 'New item',
    start: initial ?? { ...EMPTY_ITEM_FORM, category },
    record: initial && cart.line(initial.id),
    whyNot: 'Could not save the item.',
    onClose,
  });
  const { fields } = form;
  const categories = useOrderCategories();
  const missing = whatIsMissing(fields, initial);

  const save = async (andAnother: boolean) => {
    setTold(missing);
    if (missing) return;
    // "Save & add" keeps the category for the next line.
    await form.save(cart.add, andAnother ? () => setCategory(fields.category) : undefined);
  };

  const number = (name: NumberField, placeholder: string) => ({
    placeholder,
    // This keyboard has a minus key, which discounts need.
    keyboardType: 'numeric' as const,
    value: fields[name],
    onChangeText: (typed: string) => form.set(name, decimalText(typed, { signed: true })),
  });

  return (
    <FormSheet
      {...form.frame}
      // A validation message disappears once the user fills in the missing field.
      error={(told === missing ? missing : null) ?? form.frame.error}
      withCancel
      otherWay={initial ? undefined : { label: 'Save & add', onPress: () => save(true) }}
      onSave={() => save(false)}
    >
      <TextField label="Name" placeholder="Item name" {...form.text('name')} />
      <SelectField
        label="Category"
        placeholder="Select a category…"
        options={categories.map(({ value, label }) => ({ id: value, label }))}
        selectedText={fields.category}
        {...form.field('category')}
      />
      <FieldPair>
        <TextField
          label="Price"
          // A discount lowers the total only if its price is negative.
          hint={fields.category === 'discount' ? 'With a minus: -50.00' : undefined}
          {...number('price', '$ 0.00')}
        />
        <TextField label="Qty" {...number('quantity', '1')} />
      </FieldPair>
      <TextField label="Material" placeholder="Material (optional)" {...form.text('material')} />
      <FormField label="Dimensions">
        <View style={[styles.row, styles.within]}>
          <View style={styles.cell}>
            <TextField aria-label="Length" {...number('length', 'L')} />
          </View>
          <View style={styles.cell}>
            <TextField aria-label="Width" {...number('width', 'W')} />
          </View>
          <View style={styles.cell}>
            <TextField aria-label="Height" {...number('height', 'H')} />
          </View>
        </View>
      </FormField>
      <TextField
        label="Description"
        placeholder="Description (optional)"
        multiline
        {...form.text('custom_text')}
      />
    </FormSheet>
  );
}

function whatIsMissing({ name, category, price }: ItemForm, stored?: ItemForm): string | null {
  if (!name.trim()) return 'Name is required.';
  if (!category) return 'Select a category.';
  return stored?.price === '' && !price ? whyNoPrice(name) : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  // Cancels the bottom margin of the nested fields.
  within: { marginBottom: -spacing.lg },
  cell: { flex: 1 },
});
