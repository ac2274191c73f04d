/*
 * Sets up the general form hook for a material. An existing one gets a record to read and write, a
 * new one gets none and is created through `makeMaterial`.
 */
import { spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useForm } from '@/core/ui/use-form';
import type { Material } from '@/workshop/business/inventory';

import { formOfMaterial, materialBody, NEW_MATERIAL } from './material-form';
import { makeMaterial, materialRecord } from './material-record';

const whyNot = (failure: unknown) => spanishMessage(failure, 'Intenta de nuevo.');

/** The state of the form for a new or an existing material. */
export function useMaterialForm(
  material: Material | undefined,
  workstationId: number | null,
  onClose: () => void,
) {
  // A placeholder while the workshop is unknown. `MaterialCard` disables its save button during
  // that time, so 0 isn't sent from there.
  const space = workstationId ?? 0;
  const { fields, save, ...form } = useForm({
    place: material ? `material ${material.id}` : 'new material',
    title: material?.color || 'Agregar material',
    start: material ? formOfMaterial(material) : NEW_MATERIAL,
    record: material && materialRecord(material.id, space),
    forgetsOnLeave: true,
    onClose,
  });
  return {
    ...form,
    fields,
    save: () => {
      // Checked before saving because `makeMaterial` relies on a body that isn't null.
      if (materialBody(fields, space)) void save((now) => makeMaterial(now, space), whyNot);
      else showAlert('Revisa los datos', 'Escribe nombre, unidad, cantidad y costo válidos.');
    },
  };
}
