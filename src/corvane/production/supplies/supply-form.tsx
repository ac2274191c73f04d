import { useState, type ReactNode } from 'react';

import { errorMessage } from '@/core/api/errors';
import { useQuery } from '@/corvane/kit/data/use-query';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { RetryLine } from '@/corvane/kit/ui/retry-line';

import { saveSupply, selectStored } from './supplies-api';
import { statusText, type Supply, type SupplyKind } from './supply';

export type FormFrame = {
  onClose: () => void;
  /** The record, or a new one, is stored: whoever shows it reads it again. */
  onSaved: () => void;
};

type TextProps = { value: string; onChangeText: (text: string) => void };

type Props<Row extends Supply, Name extends string> = FormFrame & {
  kind: SupplyKind<Row>;
  /** As it was last read. Without one, or without its id, a new one is made. */
  row: Row | null;
  title: { add: string; edit: string };
  /** The fields of a record as texts; those of an empty one are what a new one begins with. */
  valuesOf: (row: Row) => Record<Name | 'status', string>;
  required: { field: NoInfer<Name>; message: string };
  children: (text: (name: Name) => TextProps) => ReactNode;
};

/**
 * Adds or edits a record. A save sends all of its fields, so those that nobody touched are read again
 * first: what changed since the row was listed, such as the stock, must not be put back.
 */
export function SupplyForm<Row extends Supply, Name extends string>(props: Props<Row, Name>) {
  const { kind, row, title, valuesOf, required, onClose, onSaved, children } = props;
  const id = row?.id || undefined;
  const stored = useQuery(id ? kind.recordPath(id) : null, undefined, selectStored(kind));
  const [missing, setMissing] = useState(false);
  const form = useFormDraft({
    place: id ? `${kind.noun} ${id}` : `new ${kind.noun}`,
    title: id ? title.edit : title.add,
    start: valuesOf(stored.data ?? row ?? ({} as Row)),
    whyNot: (failure) => errorMessage(failure, `Failed to save ${kind.noun}`),
    onClose,
  });
  const fields: Record<string, string> = form.fields;

  const save = async () => {
    const isMissing = !fields[required.field]!.trim();
    setMissing(isMissing);
    if (isMissing) return;
    await form.save(async () => {
      await saveSupply(kind, id, fields as object as Row);
      onSaved();
    });
  };

  return (
    <FormSheet
      {...form.frame}
      error={missing ? required.message : form.frame.error}
      withCancel
      saveLabel={id ? 'Save' : 'Create'}
      disabled={stored.waiting || stored.error !== null}
      onSave={save}
    >
      {stored.error !== null && <RetryLine message={stored.error} onRetry={stored.refetch} />}
      {children(form.text as (name: Name) => TextProps)}
      <SwitchRow
        label="Status"
        detail={statusText(fields)}
        value={fields.status === '1'}
        onChange={(on) => form.set('status', on ? '1' : '0')}
      />
    </FormSheet>
  );
}

/** A field of a record as a form shows it. */
export const typed = (value: unknown, absent = ''): string =>
  value == null ? absent : String(value);
