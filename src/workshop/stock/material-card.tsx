/*
 * Lays out the form for creating or editing one material. The texts, saving and closing come from
 * `useMaterialForm`, and each input is bound by spreading `form.field(...)` with the name of its
 * property. The only state kept here is whether the list of units is unfolded. A chosen unit goes
 * through `form.set`, since it is picked and not typed.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { SpanishOnly } from '@/core/preferences/texts';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { FieldLabel } from '@/core/ui/field-label';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';
import type { Material } from '@/workshop/business/inventory';
import { ChoiceButton } from '@/workshop/ui/choice-button';
import { NumberField } from '@/workshop/ui/number-field';

import { DECIMALS } from './material-form';
import { UnitList } from './unit-list';
import { useMaterialForm } from './use-material-form';

type Props = {
  /** The material to edit. Omit it to create one. */
  material?: Material;
  /** The workshop of the material. Nothing can be saved until it is known. */
  workstationId: number | null;
  /**
   * Handed to the form's hook and not called here. The cancel button uses `form.close` instead, so
   * closing goes through the form.
   */
  onClose: () => void;
};

/** The form for a material in stock. */
export function MaterialCard({ material, workstationId, onClose }: Props) {
  // The list also hides while a save is running, but this flag is left as it is: if the form stays
  // after a failed save, the list shows again.
  const [choosing, setChoosing] = useState(false);
  const form = useMaterialForm(material, workstationId, onClose);
  const { saving } = form;
  const { unit } = form.fields;

  return (
    <SpanishOnly value>
      <Card>
        <SavingContext value={saving}>
          <Campo etiqueta="Nombre" {...form.field('color')} />
          <NumberField etiqueta="Cantidad" decimals={DECIMALS} {...form.field('stock')} />
          <View style={styles.group}>
            <FieldLabel text="Unidad" />
            <ChoiceButton
              label="Elegir unidad"
              chosen={unit}
              open={choosing}
              onPress={() => setChoosing(!choosing)}
            />
            {choosing && !saving && (
              <UnitList
                current={unit}
                onChoose={(chosen) => {
                  // Choosing stores the unit first and then folds the list. Tapping the choice
                  // button again folds it without changing the unit.
                  form.set('unit', chosen);
                  setChoosing(false);
                }}
              />
            )}
          </View>
          <NumberField
            etiqueta="Costo por unidad"
            decimals={DECIMALS}
            {...form.field('price_per_unit')}
          />
          <View style={styles.actions}>
            <Button kind="secondary" title="Cancelar" style={styles.action} onPress={form.close} />
            <Button
              title={saving ? 'Guardando…' : 'Guardar'}
              style={styles.action}
              disabled={workstationId === null}
              onPress={form.save}
            />
          </View>
        </SavingContext>
      </Card>
    </SpanishOnly>
  );
}

const styles = {
  group: { gap: 8 },
  actions: { flexDirection: 'row', gap: 12 },
  action: { flex: 1 },
} as const;
