import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { FieldLabel } from '@/core/ui/field-label';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';
import { ChoiceButton } from '@/workshop/ui/choice-button';

import type { MaterialForm } from './material-form';
import { UnitList } from './unit-list';

type Props = {
  form: MaterialForm;
  onChange: (form: MaterialForm) => void;
  saving: boolean;
  /** Left out while nobody knows yet where to save it. */
  onSave?: () => void;
  onCancel: () => void;
};

/** The fields of a material. */
export function MaterialCard({ form, onChange, saving, onSave, onCancel }: Props) {
  const [choosing, setChoosing] = useState(false);
  const field = (name: 'color' | 'stock' | 'price_per_unit') => ({
    untranslated: true,
    valor: form[name],
    onChange: (text: string) => onChange({ ...form, [name]: text }),
  });

  return (
    <Card>
      <SavingContext value={saving}>
        <Campo etiqueta="Nombre" {...field('color')} />
        <Campo etiqueta="Cantidad" teclado="decimal-pad" {...field('stock')} />
        <View style={styles.group}>
          <FieldLabel text="Unidad" untranslated />
          <ChoiceButton
            label="Elegir unidad"
            chosen={form.unit}
            open={choosing}
            onPress={() => setChoosing(!choosing)}
          />
          {choosing && !saving && (
            <UnitList
              current={form.unit}
              onChoose={(unit) => {
                onChange({ ...form, unit });
                setChoosing(false);
              }}
            />
          )}
        </View>
        <Campo etiqueta="Costo por unidad" teclado="decimal-pad" {...field('price_per_unit')} />
        <View style={styles.actions}>
          <Button kind="secondary" title="Cancelar" style={styles.action} onPress={onCancel} />
          <Button
            title={saving ? 'Guardando…' : 'Guardar'}
            style={styles.action}
            disabled={!onSave}
            onPress={() => onSave?.()}
          />
        </View>
      </SavingContext>
    </Card>
  );
}

const styles = {
  group: { gap: 8 },
  actions: { flexDirection: 'row', gap: 12 },
  action: { flex: 1 },
} as const;
