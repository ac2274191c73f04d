import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';

const formOf = ({ titulo, descripcion, fecha_entrega }: Trabajo) => ({
  titulo: titulo ?? '',
  descripcion: descripcion ?? '',
  fecha_entrega: fecha_entrega?.slice(0, 10) ?? '',
});

const bodyOf = ({ fecha_entrega, ...texts }: ReturnType<typeof formOf>) => ({
  ...texts,
  fecha_entrega: fecha_entrega || null,
});

/** Changes what an order says. It closes once the screens behind it show the change. */
export function OrderForm({ order, onClose }: { order: Trabajo; onClose: () => void }) {
  const { fields, field, frame, save } = useForm({
    place: `order ${order.id}`,
    title: 'Editar orden',
    start: formOf(order),
    record: trabajos.record(order.id, formOf, bodyOf),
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
