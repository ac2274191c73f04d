import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { refreshWorkshop } from '@/workshop/records/queries';
import type { Trabajo } from '@/workshop/records/types';

import { changeOrder } from './change-order';

/** Changes what an order says. It closes once the screens behind it show the change. */
export function OrderForm({ order, onClose }: { order: Trabajo; onClose: () => void }) {
  const cache = useQueryClient();
  const { busy, run } = useOneAtATime();
  const [titulo, setTitulo] = useState(order.titulo ?? '');
  const [descripcion, setDescripcion] = useState(order.descripcion ?? '');
  const [entrega, setEntrega] = useState(order.fecha_entrega?.slice(0, 10) ?? '');

  const save = async () => {
    if (!titulo.trim()) return;
    await run(async () => {
      try {
        await changeOrder(cache, order, {
          titulo,
          descripcion,
          fecha_entrega: entrega || null,
        });
      } catch {
        return showAlert('No se pudo guardar', 'Revisa el título y la fecha de entrega.');
      }
      await refreshWorkshop(cache);
      onClose();
    });
  };

  return (
    <Formulario
      visible
      titulo="Editar orden"
      guardando={busy}
      onCerrar={() => !busy && onClose()}
      onGuardar={save}
    >
      <Campo etiqueta="Trabajo" valor={titulo} onChange={setTitulo} />
      <Campo etiqueta="Descripción" valor={descripcion} onChange={setDescripcion} multilinea />
      <Campo
        etiqueta="Entrega (aaaa-mm-dd)"
        valor={entrega}
        onChange={setEntrega}
        placeholder="2026-10-15"
      />
    </Formulario>
  );
}
