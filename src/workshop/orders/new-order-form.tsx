import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { ORDER_STATES } from '@/workshop/records/labels';
import { refreshWorkshop } from '@/workshop/records/queries';
import { trabajos } from '@/workshop/records/resources';

import { NEW_ORDER, orderBody, type NewOrder } from './new-order';

type Props = {
  /** Who it is for; none when it was begun from the list. */
  clientId: number | null;
  onClose: () => void;
};

const refuse = () =>
  showAlert('No se pudo guardar', 'Revisa los datos. La fecha va como 2026-09-30.');

/** It can be left while it is being saved: the save then goes on without it. */
export function NewOrderForm({ clientId, onClose }: Props) {
  const cache = useQueryClient();
  const [order, setOrder] = useState(NEW_ORDER);
  const { busy, run } = useOneAtATime();
  const left = useRef(false);
  const field = (name: keyof NewOrder) => ({
    valor: order[name],
    onChange: (text: string) => setOrder({ ...order, [name]: text }),
  });

  const save = async () => {
    const body = orderBody(order, clientId);
    if (!body) return refuse();
    try {
      await trabajos.crear(body);
    } catch {
      // Who has left meant to save nothing, and may be writing another one by now.
      return left.current ? undefined : refuse();
    }
    await refreshWorkshop(cache);
    onClose();
  };

  return (
    <Formulario
      visible
      titulo="Nuevo trabajo"
      guardando={busy}
      onCerrar={() => {
        left.current = true;
        onClose();
      }}
      onGuardar={() => order.titulo.trim() && run(save)}
    >
      <Campo etiqueta="Trabajo" placeholder="Ej: Sofá de 3 puestos" {...field('titulo')} />
      <Campo etiqueta="Detalle" multilinea {...field('descripcion')} />
      <Campo etiqueta="Precio" teclado="decimal-pad" placeholder="0.00" {...field('precio')} />
      <Campo etiqueta="Entrega (aaaa-mm-dd)" placeholder="2026-10-15" {...field('fecha_entrega')} />
      <Opciones etiqueta="Estado" opciones={ORDER_STATES} {...field('estado')} />
    </Formulario>
  );
}
