import { useQueryClient } from '@tanstack/react-query';

import { api } from '@/core/api/client';
import { serverMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { tellNotSaved } from '@/core/ui/use-form';
import { inventario } from '@/workshop/business/inventory';
import { createOnce } from '@/workshop/records/create-once';

import { materialBody, type MaterialForm } from './material-form';

const materialPath = (id: number) => path`/admin/inventory/${id}`;

/** The form that is open, and whether anything was typed into it. */
type Open = { form: MaterialForm; changed: boolean };

const NONE: Open | null = null;

/** The one form of the stock: for a new material, or for one that is corrected. */
export function useMaterialForm(workstationId: number | null | undefined) {
  const cache = useQueryClient();
  const material = useDraft<Open | null>('material', NONE);
  const { draft, setDraft, sending: saving } = material;
  const form = draft?.form;

  const save = async () => {
    if (!form || workstationId == null) return;
    const body = materialBody(form, workstationId);
    if (!body) {
      return showAlert('Revisa los datos', 'Escribe nombre, unidad, cantidad y costo válidos.');
    }
    const failure = await material.send(async () => {
      if (form.id) await api.put(materialPath(form.id), body);
      else {
        await createOnce({
          family: ['inventario'],
          body,
          send: async () => (await api.post('/admin/inventory', body)).data?.data,
          list: () => inventario(workstationId),
          inWords: ({ color, stock, unit }) => [color, `${stock} ${unit}`],
          correct: async ({ id }) => void (await api.put(materialPath(id), body)),
        });
      }
      await cache.invalidateQueries({ queryKey: ['inventario'] });
    });
    if (!failure) return;
    const reason = serverMessage(failure) ?? 'Intenta de nuevo.';
    tellNotSaved('No se pudo guardar', reason, material.isLeft() && 'Inventario');
  };

  return {
    form,
    write: (next: MaterialForm) => setDraft({ form: next, changed: true }),
    saving,
    save: () => void save(),
    close: material.clear,
    /** Begins another one. What was typed into the one before is not lost by a slip of the finger. */
    open: async (next: MaterialForm): Promise<boolean> => {
      if (saving) return false;
      const leaves =
        !draft?.changed ||
        (await askToConfirm({
          title: '¿Descartar los cambios?',
          message: 'Lo que escribiste todavía no se ha guardado.',
          action: 'Descartar',
          cancel: 'Seguir editando',
          destructive: true,
        }));
      if (leaves) setDraft({ form: next, changed: false });
      return leaves;
    },
  };
}
