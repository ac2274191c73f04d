import { showAlert } from '@/core/device/dialogs';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { moveStock, type Direction } from './stock-movement';

type Props = {
  /** Whether stock is moved in or out. Null closes the form. */
  inOut: Direction | null;
  materialId: number;
  onClose: () => void;
};

/**
 * The form that moves a material's stock in or out. A closed form keeps its text until the user leaves
 * the screen, because they may have opened it for the wrong direction.
 */
export function MaterialInOutModal(props: Props) {
  const { inOut, materialId, onClose } = props;
  const form = useFormDraft({
    place: `movement of material ${materialId}`,
    title: `Material ${inOut}`,
    start: { quantity: '', description_inOut: '' },
    whyNot: 'Failed to update stock',
    onClose,
  });
  useForgetOnLeave(form.close);
  if (!inOut) return null;

  const save = async () => {
    if (!form.fields.quantity.trim()) {
      return showAlert('Quantity required', 'Please enter a quantity.');
    }
    await form.save((fields) => moveStock(materialId, { inOut, ...fields }));
  };

  return (
    <FormSheet
      {...form.frame}
      onClose={form.saving ? null : form.putAside}
      withCancel
      onSave={save}
    >
      <TextField
        label="Quantity"
        placeholder="0"
        keyboardType="decimal-pad"
        {...form.text('quantity')}
      />
      <TextField
        label="Description (optional)"
        placeholder="Notes about this movement"
        multiline
        {...form.text('description_inOut')}
      />
    </FormSheet>
  );
}
