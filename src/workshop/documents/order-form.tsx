import { useQueryClient } from '@tanstack/react-query';

import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { refreshWorkshop } from '@/workshop/records/queries';
import type { Trabajo } from '@/workshop/records/types';

import { changeOrder } from './change-order';

/** Changes what an order says. It closes once the screens behind it show the change. */
export function OrderForm({ order, onClose }: { order: Trabajo; onClose: () => void }) {
  const cache = useQueryClient();
  const form = useForm({
    place: `order ${order.id}`,
    title: 'Editar orden',
    start: {
      titulo: order.titulo ?? '',
      descripcion: order.descripcion ?? '',
      fecha_entrega: order.fecha_entrega?.slice(0, 10) ?? '',
    },
    onClose,
  });
  const { field } = form;

  const save = async () => {
    if (!form.fields.titulo.trim()) return;
    await form.save(async ({ fecha_entrega, ...texts }) => {
      await changeOrder(cache, order, { ...texts, fecha_entrega: fecha_entrega || null });
      await refreshWorkshop(cache);
    }, 'Revisa el título y la fecha de entrega.');
  };

  return (
    <Formulario {...form.frame} onGuardar={save}>
      <Campo etiqueta="Trabajo" {...field('titulo')} />
      <Campo etiqueta="Descripción" multilinea {...field('descripcion')} />
      <Campo etiqueta="Entrega (aaaa-mm-dd)" placeholder="2026-10-15" {...field('fecha_entrega')} />
    </Formulario>
  );
}
