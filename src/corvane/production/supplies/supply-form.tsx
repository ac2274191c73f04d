/*
 * Lets the user add or edit a material or vendor. The row decides which: its id selects the
 * existing record, while a missing id leads to createSupply. The kind supplies the field names and
 * starting values, and the caller draws the text inputs through a render function, so that those
 * inputs and the status switch share one draft. Saving is held back while the required field is
 * blank.
 */
import { useState, type ReactNode } from 'react';

import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { createSupply, supplyRecord } from './supplies-api';
import { fieldsOf, statusText, type Fields, type Supply, type SupplyKind } from './supply';

type TextProps = { value: string; onChangeText: (text: string) => void };

type Name<Row> = keyof Row & string;

type Props<Row extends Supply> = {
  kind: SupplyKind<Row>;
  /** The material or vendor to edit. If it is null or has no id, the form creates a new one. */
  row: Row | null;
  title: { add: string; edit: string };
  required: { field: Name<Row>; message: string };
  onClose: () => void;
  children: (text: (name: Name<Row>) => TextProps) => ReactNode;
};

/** The form that adds or edits a material or vendor. */
export function SupplyForm<Row extends Supply>(props: Props<Row>) {
  const { kind, row, title, required, onClose, children } = props;
  // An id of 0 also becomes undefined, so such a row counts as new in the title, the button and
  // the draft alike.
  const id = row?.id || undefined;
  // Set by the first press on Save, so that a form just opened doesn't already complain about its
  // blank field.
  const [checked, setChecked] = useState(false);
  const form = useFormDraft<Fields>({
    place: id ? `${kind.noun} ${id}` : `new ${kind.noun}`,
    title: id ? title.edit : title.add,
    start: fieldsOf(kind, row ?? ({} as Row)),
    record: id ? supplyRecord(kind, id) : null,
    whyNot: `Failed to save ${kind.noun}`,
    onClose,
  });
  // Spaces alone count as blank. The required field must be a key of `kind.empty`, because
  // fieldsOf copies just those keys into the draft.
  const isMissing = !form.fields[required.field]!.trim();

  const save = async () => {
    setChecked(true);
    if (!isMissing) await form.save((fields) => createSupply(kind, fields));
  };

  return (
    <FormSheet
      {...form.frame}
      error={checked && isMissing ? required.message : form.frame.error}
      withCancel
      saveLabel={id ? 'Save' : 'Create'}
      onSave={save}
    >
      {children(form.text)}
      <SwitchRow
        label="Status"
        detail={statusText(form.fields)}
        value={form.fields.status === '1'}
        onChange={(on) => form.set('status', on ? '1' : '0')}
      />
    </FormSheet>
  );
}
