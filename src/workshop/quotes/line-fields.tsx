/*
 * Draws a group of inputs for each line of a quote and reports every edit as a whole new array, so
 * the parent holds the lines and no copy is kept here. A row sends up its index and only the
 * fields that changed, and `LineFields` merges them into that line. The rows are memoized: one
 * skips rendering while its line object, index, `several` and both callbacks stay the same.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { Campo } from '@/core/ui/text-field';
import { useSteady } from '@/core/ui/use-steady';
import { NumberField } from '@/workshop/ui/number-field';

import { NEW_LINE, QUANTITY_DECIMALS, type QuoteLine } from './quote-form';

type Props = { lines: QuoteLine[]; onChange: (lines: QuoteLine[]) => void };

/** The fields for the lines of a quote. */
export function LineFields({ lines, onChange }: Props) {
  // Lines that aren't edited keep their object, which the memoized rows compare. With two lines,
  // `change(1, { precio: '5' })` replaces only the second object.
  const change = useSteady((i: number, part: Partial<QuoteLine>) =>
    onChange(lines.map((line, j) => (j === i ? { ...line, ...part } : line))),
  );
  const remove = useSteady((i: number) => onChange(lines.filter((_, j) => j !== i)));

  return (
    <>
      {lines.map((line, i) => (
        <Line
          key={i}
          line={line}
          index={i}
          several={lines.length > 1}
          onChange={change}
          onRemove={remove}
        />
      ))}
      <Button
        kind="quiet"
        icon="add"
        title="Agregar otro trabajo"
        style={styles.add}
        onPress={() => onChange([...lines, NEW_LINE])}
      />
    </>
  );
}

type LineProps = {
  line: QuoteLine;
  index: number;
  /**
   * False for a single line, which then has no remove button, so the user can't empty the list.
   */
  several: boolean;
  onChange: (index: number, part: Partial<QuoteLine>) => void;
  onRemove: (index: number) => void;
};

const Line = memo(function Line({ line, index, several, onChange, onRemove }: LineProps) {
  // Called as a function, not rendered as a component: a component defined in here would be a new
  // type on each render, and its field would remount and lose the focus while typing.
  const number = (label: string, name: 'cantidad' | 'precio', decimals?: number) => (
    <View style={styles.field}>
      <NumberField
        etiqueta={label}
        decimals={decimals}
        valor={line[name]}
        onChange={(text) => onChange(index, { [name]: text })}
        // A keyboard with a minus sign: a discount is a line with a negative price.
        teclado="numeric"
      />
    </View>
  );
  return (
    <View style={styles.line}>
      <View style={styles.row}>
        <View style={styles.field}>
          <Campo
            etiqueta={several ? `Trabajo ${index + 1}` : '¿Qué vas a hacer?'}
            valor={line.descripcion}
            onChange={(descripcion) => onChange(index, { descripcion })}
            placeholder="Ej: Retapizar sillas del comedor"
          />
        </View>
        {several && (
          <IconButton
            icon="trash-outline"
            label={`Quitar trabajo ${index + 1}`}
            style={styles.remove}
            onPress={() => onRemove(index)}
          />
        )}
      </View>
      <View style={[styles.row, styles.numbers]}>
        {number('Cantidad', 'cantidad', QUANTITY_DECIMALS)}
        {number('Precio por unidad', 'precio')}
      </View>
    </View>
  );
});

const styles = {
  line: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  // Quantity and price are aligned at the top, since either may show an error below its field.
  numbers: { alignItems: 'flex-start' },
  field: { flex: 1 },
  // Centres the remove button on the text field next to it, which is 4 px taller.
  remove: { marginBottom: 2, marginHorizontal: -8 },
  add: { alignSelf: 'flex-start', marginVertical: -6 },
} as const;
