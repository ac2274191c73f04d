import { useState, type ComponentProps } from 'react';

import { isSelected } from '../select-options';
import { SelectSheet } from '../select-sheet';
import { FieldButton } from './field-button';
import { FormField, type FieldProps } from './form-field';

type Sheet<Id extends string | number> = ComponentProps<typeof SelectSheet<Id>>;

type Props<Id extends string | number> = FieldProps &
  Pick<ComponentProps<typeof FieldButton>, 'icon' | 'color' | 'picture' | 'disabled'> &
  Omit<Sheet<Id>, 'visible' | 'onClose' | 'title' | 'selectedId' | 'onSelect'> & {
    label: string;
    /** The id of the chosen option. */
    value: Sheet<Id>['selectedId'];
    onChange: (id: Id) => void;
    placeholder?: string;
    /** The sheet's title. Defaults to the field's label. */
    title?: string;
    /** The text to show while the selected id isn't among the options. */
    selectedText?: string | null;
  };

/** A field that picks one of many options from a sheet. Other props go to `SelectSheet`. */
export function SelectField<Id extends string | number>(props: Props<Id>) {
  const {
    label,
    required,
    hint,
    icon,
    color,
    picture,
    disabled,
    placeholder = 'Select…',
    title = label,
    selectedText,
    value,
    onChange,
    ...sheet
  } = props;
  const [open, setOpen] = useState(false);
  const selected = sheet.options.find(({ id }) => isSelected(id, value));
  return (
    <FormField label={label} required={required} hint={hint}>
      <FieldButton
        label={label}
        icon={icon}
        color={color}
        picture={picture}
        disabled={disabled}
        text={selected?.label ?? selectedText}
        placeholder={placeholder}
        onPress={() => setOpen(true)}
      />
      <SelectSheet
        {...sheet}
        title={title}
        selectedId={value}
        visible={open}
        onClose={() => setOpen(false)}
        onSelect={(id) => {
          setOpen(false);
          onChange(id);
        }}
      />
    </FormField>
  );
}
