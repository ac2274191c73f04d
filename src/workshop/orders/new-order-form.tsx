/*
 * Shows the form for a new order and sends it to the server. `useForm` holds the fields and the
 * saving state, `orderBody` turns the typed texts into a request body, and `trabajos.crear` sends
 * it. Nothing is sent while the title is blank or the price is invalid.
 */
import { showAlert } from '@/core/device/dialogs';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { ORDER_STATES } from '@/workshop/records/labels';
import { reopenFor } from '@/workshop/records/reopen-for';
import { trabajos } from '@/workshop/records/resources';
import { NumberField } from '@/workshop/ui/number-field';

import { NEW_ORDER, orderBody } from './new-order';

type Props = {
  /** The client of the order. Null if the form was opened from the list of orders. */
  clientId: number | null;
  onClose: () => void;
};

const ADVICE = 'Revisa los datos. La fecha va como 2026-09-30.';

/** The form of a new order. It can be left while saving: the save goes on without it. */
export function NewOrderForm({ clientId, onClose }: Props) {
  // `place` differs by client: "new order 7" for client 7, and no number if there is no client.
  const form = useForm({
    place: `new order ${clientId ?? ''}`,
    title: 'Nuevo trabajo',
    start: NEW_ORDER,
    reopen: reopenFor('/taller/trabajos', clientId),
    onClose,
  });
  const { field } = form;

  const save = async () => {
    if (!form.fields.titulo.trim()) return;
    const body = orderBody(form.fields, clientId);
    // Null means that the price was refused, such as "cien" or "-5"; an empty price counts as 0.
    // The date isn't checked here and goes into the body as typed, apart from outer spaces.
    if (!body) return showAlert('No se pudo guardar', ADVICE);
    await form.save(() => trabajos.crear(body), ADVICE);
  };

  return (
    <Formulario {...form.frame} onCerrar={form.leave} onGuardar={save}>
      <Campo etiqueta="Trabajo" placeholder="Ej: Sofá de 3 puestos" {...field('titulo')} />
      <Campo etiqueta="Detalle" multilinea {...field('descripcion')} />
      <NumberField etiqueta="Precio" placeholder="0.00" {...field('precio')} />
      <Campo etiqueta="Entrega (aaaa-mm-dd)" placeholder="2026-10-15" {...field('fecha_entrega')} />
      <Opciones etiqueta="Estado" opciones={ORDER_STATES} {...field('estado')} />
    </Formulario>
  );
}
