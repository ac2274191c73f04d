/*
 * Connects the material form to the inventory endpoints. Editing uses `materialRecord`, which
 * reads by searching the whole list and writes with a PUT. Creating uses `makeMaterial`, whose
 * `correct` step reuses that same write.
 */
import { recordIn } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { inventario, type Material } from '@/workshop/business/inventory';
import { createOnce } from '@/workshop/records/create-once';

import { formOfMaterial, materialBody, type MaterialForm } from './material-form';

/**
 * Reads and writes one material for its form. No endpoint returns a single one, so it searches the
 * inventory.
 */
export const materialRecord = (id: number, workstationId: number): Stored<MaterialForm> => ({
  name: `material ${id}`,
  read: async () => {
    // Undefined when the inventory no longer holds this id.
    const now = (await inventario(workstationId)).find((material) => material.id === id);
    return now && formOfMaterial(now);
  },
  write: (form) => api.put(path`/admin/inventory/${id}`, materialBody(form, workstationId)),
});

/**
 * The form must have been validated before: `materialBody` returns null for an invalid one, and
 * the `!` below only silences the type check.
 */
export function makeMaterial(form: MaterialForm, workstationId: number): Promise<{ id: number }> {
  const sent = materialBody(form, workstationId)!;
  return createOnce<Material>({
    family: ['inventario'],
    sent,
    make: async () => recordIn((await api.post('/admin/inventory', sent)).data),
    list: () => inventario(workstationId),
    inWords: ({ color, stock, unit }) => [color, `${stock} ${unit}`],
    correct: async ({ id }) => void (await materialRecord(id, workstationId).write(form)),
  });
}
