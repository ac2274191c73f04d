import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import type { Trabajo } from '@/workshop/records/types';

import { orderForm, orderRecord } from './order-record';

/**
 * The form for an order's title, description and delivery date. After a save it closes once the
 * screens behind it have refetched.
 */
export function OrderForm({ order, onClose }: { order: Trabajo; onClose: () => void }) {
  const { fields, field, frame, save } = useForm({
    place: `order ${order.id}`,
    title: 'Editar orden',
    about: order.titulo,
    start: orderForm(order),
    record: orderRecord(order.id),
    onClose,
  });
  const send = () =>
    fields.titulo.trim() && save(undefined, 'Revisa el título y la fecha de entrega.');

  return (
    <Formulario {...frame} onGuardar={send}>
      <Campo etiqueta="Trabajo" {...field('titulo')} />
      <Campo etiqueta="Descripción" multilinea {...field('descripcion')} />
      <Campo etiqueta="Entrega (aaaa-mm-dd)" placeholder="2026-10-15" {...field('fecha_entrega')} />
    </Formulario>
  );
}
