import { View } from 'react-native';

import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { Campo } from '@/core/ui/text-field';

import { NEW_LINE, type QuoteLine } from './quote-form';

type Props = { lines: QuoteLine[]; onChange: (lines: QuoteLine[]) => void };

/** The work that is quoted, line by line. */
export function LineFields({ lines, onChange }: Props) {
  const several = lines.length > 1;
  const change = (i: number, part: Partial<QuoteLine>) =>
    onChange(lines.map((line, j) => (j === i ? { ...line, ...part } : line)));

  return (
    <>
      {lines.map((line, i) => (
        <View key={i} style={styles.line}>
          <View style={styles.row}>
            <View style={styles.field}>
              <Campo
                etiqueta={several ? `Trabajo ${i + 1}` : '¿Qué vas a hacer?'}
                valor={line.descripcion}
                onChange={(descripcion) => change(i, { descripcion })}
                placeholder="Ej: Retapizar sillas del comedor"
              />
            </View>
            {several && (
              <IconButton
                icon="trash-outline"
                label={`Quitar trabajo ${i + 1}`}
                style={styles.remove}
                onPress={() => onChange(lines.filter((_, j) => j !== i))}
              />
            )}
          </View>
          <View style={styles.row}>
            <View style={styles.field}>
              <Campo
                etiqueta="Cantidad"
                valor={line.cantidad}
                onChange={(cantidad) => change(i, { cantidad })}
                teclado="numeric"
              />
            </View>
            <View style={styles.field}>
              <Campo
                etiqueta="Precio por unidad"
                valor={line.precio}
                onChange={(precio) => change(i, { precio })}
                teclado="numeric"
              />
            </View>
          </View>
        </View>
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

const styles = {
  line: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  field: { flex: 1 },
  // In the middle of the field, which is a little higher.
  remove: { marginBottom: 2, marginHorizontal: -8 },
  add: { alignSelf: 'flex-start', marginVertical: -6 },
} as const;
