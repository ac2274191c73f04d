import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { api } from '@/core/api/client';
import { serverMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { inventario } from '@/workshop/business/inventory';
import { createOnce } from '@/workshop/records/create-once';

import { materialBody, type MaterialForm } from './material-form';

const materialPath = (id: number) => path`/admin/inventory/${id}`;

/** The one form of the stock: for a new material, or for one that is corrected. */
export function useMaterialForm(workstationId: number | null | undefined) {
  const cache = useQueryClient();
  const [form, setForm] = useState<MaterialForm | null>(null);
  const [changed, setChanged] = useState(false);
  const { busy: saving, run } = useOneAtATime();

  const open = (next: MaterialForm | null) => {
    setForm(next);
    setChanged(false);
  };
  const save = async () => {
    if (!form || workstationId == null) return;
    const body = materialBody(form, workstationId);
    if (!body) {
      return showAlert('Revisa los datos', 'Escribe nombre, unidad, cantidad y costo válidos.');
    }
    try {
      if (form.id) await api.put(materialPath(form.id), body);
      else {
        await createOnce({
          family: ['inventario'],
          body,
          send: async () => (await api.post('/admin/inventory', body)).data,
          list: () => inventario(workstationId),
        });
      }
    } catch (failure) {
      return showAlert('No se pudo guardar', serverMessage(failure) ?? 'Intenta de nuevo.');
    }
    await cache.invalidateQueries({ queryKey: ['inventario'] });
    open(null);
  };

  return {
    form,
    write: (next: MaterialForm) => {
      setForm(next);
      setChanged(true);
    },
    saving,
    save: () => void run(save),
    close: () => open(null),
    /** Begins another one. What was typed into the one before is not lost by a slip of the finger. */
    open: async (next: MaterialForm): Promise<boolean> => {
      if (saving) return false;
      const leaves =
        !changed ||
        (await askToConfirm({
          title: '¿Descartar los cambios?',
          message: 'Lo que escribiste todavía no se ha guardado.',
          action: 'Descartar',
          cancel: 'Seguir editando',
          destructive: true,
        }));
      if (leaves) open(next);
      return leaves;
    },
  };
}
