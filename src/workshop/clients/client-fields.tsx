/*
 * Draws the inputs of the client form without keeping any state. The values come from `form`, and
 * an edit travels up as a whole new form through `onChange`. Phone numbers and e-mail addresses
 * share one component, which edits a list of texts and hands back a new list.
 */
import { View, type KeyboardTypeOptions } from 'react-native';

import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { Campo } from '@/core/ui/text-field';

import type { ClientForm } from './client-form';

/**
 * The add button disappears at this many rows. The limit is checked only for adding, so a client
 * that already has more rows still shows them all.
 */
const MOST_ROWS = 10;

type Props = { form: ClientForm; onChange: (form: ClientForm) => void };

export function CamposCliente({ form, onChange }: Props) {
  // Merges the changed fields into the form of the current render, so the others are kept. Fields
  // that change together belong in one call: a second call in the same render would start from the
  // old `form` again.
  const change = (part: Partial<ClientForm>) => onChange({ ...form, ...part });
  return (
    <>
      <Campo
        etiqueta="Nombre *"
        valor={form.nombre}
        onChange={(nombre) => change({ nombre })}
        placeholder="Nombre del cliente"
        autoCapitalize="words"
      />
      <Campo
        etiqueta="Empresa (opcional)"
        valor={form.empresa}
        onChange={(empresa) => change({ empresa })}
        placeholder="Nombre de la empresa"
      />
      <ContactRows
        label="Teléfono"
        rows={form.telefonos}
        onChange={(telefonos) => change({ telefonos })}
        keyboard="phone-pad"
        placeholder="+ código de país y número"
      />
      <ContactRows
        label="Correo"
        rows={form.emails}
        onChange={(emails) => change({ emails })}
        keyboard="email-address"
        placeholder="ana@example.com"
      />
      <Campo
        etiqueta="Dirección (opcional)"
        valor={form.direccion}
        onChange={(direccion) => change({ direccion })}
      />
    </>
  );
}

type RowsProps = {
  label: string;
  /**
   * Needs at least one entry for an input to show, which is why `formCliente` turns an empty list
   * into one empty text.
   */
  rows: string[];
  onChange: (rows: string[]) => void;
  keyboard: KeyboardTypeOptions;
  placeholder: string;
};

/** One input for each phone number or e-mail address, with buttons to add and remove inputs. */
function ContactRows({ label, rows, onChange, keyboard, placeholder }: RowsProps) {
  // Fits the label into the middle of a button text: 'Teléfono' gives 'Quitar teléfono 2'.
  const kind = label.toLowerCase();
  // Rows are plain texts that may repeat, such as two empty ones, so their position serves as the
  // key. Removing row 2 of 3 moves the third text up into the second input. The first label says
  // that the field is optional, and the later ones are numbered from 2. The last remaining row has
  // no remove button, so the list can't become empty here.
  return (
    <View style={styles.rows}>
      {rows.map((row, i) => (
        <View key={i} style={styles.row}>
          <View style={styles.field}>
            <Campo
              etiqueta={i ? `${label} ${i + 1}` : `${label} (opcional)`}
              valor={row}
              onChange={(text) => onChange(rows.map((other, j) => (j === i ? text : other)))}
              teclado={keyboard}
              placeholder={placeholder}
              autoCorrect={false}
            />
          </View>
          {rows.length > 1 && (
            <IconButton
              icon="close"
              label={`Quitar ${kind} ${i + 1}`}
              style={styles.remove}
              onPress={() => onChange(rows.filter((_, j) => j !== i))}
            />
          )}
        </View>
      ))}
      {rows.length < MOST_ROWS && (
        <Button
          kind="quiet"
          title={`+ Agregar otro ${kind}`}
          style={styles.add}
          onPress={() => onChange([...rows, ''])}
        />
      )}
    </View>
  );
}

const styles = {
  rows: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  field: { flex: 1 },
  // Centres the remove button on the text field next to it, which is 4 px taller.
  remove: { marginBottom: 2, marginRight: -8 },
  add: { alignSelf: 'flex-start', marginVertical: -6 },
} as const;
