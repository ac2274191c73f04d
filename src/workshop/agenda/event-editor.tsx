/*
 * Shows the form for one event, new or stored, and connects it to saving and deletion. The event
 * becomes form texts when the editor opens, the user's edits change those texts, and saving turns
 * them back into a request body. Whether `evento` is given decides between the two modes: a stored
 * event also brings a record to read and write, and a delete button.
 */
import { useState } from 'react';

import { zoneName } from '@/core/format/formatters';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { SwitchRow } from '@/core/ui/switch-row';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import type { Cita } from '@/workshop/records/types';
import { useDeletion } from '@/workshop/records/use-deletion';

import { calendario } from './calendario';
import { eventForm, eventOf } from './event-form';
import { EVENT_STATES } from './labels';
import { eventRecord, makeEvent } from './save-event';

type Props = {
  /** The event to edit. Omit it to create one. */
  evento?: Cita;
  /** The day that is selected in the agenda. */
  dia: string;
  /** The agenda's time zone. */
  zona: string;
  cerrar: () => void;
};

export function EditorEvento({ evento, dia, zona, cerrar }: Props) {
  // Computed on the first render and then kept. A later render with another selected day or a
  // reloaded event doesn't change the values from which this form started.
  const [start] = useState(() => eventForm(evento, dia, zona));
  const form = useForm({
    place: evento ? `event ${evento.id}` : 'new event',
    title: evento ? 'Editar evento' : 'Nuevo evento',
    about: evento?.title,
    start,
    record: evento && eventRecord(evento, dia, zona),
    keepsStart: !evento,
    onClose: cerrar,
  });
  const { field, saving } = form;
  const deletion = useDeletion('Eliminar evento', 'Eliminar');
  // A deletion under way blocks the form in the same way as a save, through `guardando`.
  const isLeaving = !!evento && deletion.isUnderWay(evento.id);

  // The end fields need their own handler, because while `withoutEnd` is true the request sends
  // null as the end, whatever the texts say. Take an event on 20 June without an end, opened while
  // 15 June is selected: `fin` starts as the 15th, and typing an end time moves it to the 20th.
  // The typed text is spread after `fin`, so a typed date wins over that default.
  const endField = (name: 'fin' | 'horaFin') => ({
    valor: form.fields[name],
    onChange: (text: string) =>
      form.change(({ withoutEnd, fecha, fin }) => ({
        // If the event had no end, put the new end on the day on which the event starts.
        fin: withoutEnd ? fecha : fin,
        [name]: text,
        withoutEnd: false,
      })),
  });
  // Leaves the form only if the deletion resolves to a truthy value; otherwise it stays open with
  // its contents.
  const remove = async ({ id, title }: Cita) => {
    if (await deletion.ask(id, title, () => calendario.borrar(id))) form.leave();
  };

  return (
    <Formulario
      {...form.frame}
      guardando={saving || isLeaving}
      // A new event's form can be left while saving. An edit's can't: the agenda would still show
      // the old values.
      onCerrar={evento ? form.close : form.leave}
      onGuardar={() => form.save((fields) => makeEvent(eventOf(fields)))}
    >
      <Campo etiqueta="Título" placeholder="Entrega, visita, instalación…" {...field('title')} />
      <SwitchRow
        label="Todo el día"
        value={form.fields.all_day}
        onChange={(all_day) => form.change({ all_day })}
      />
      <Campo etiqueta="Fecha de inicio (aaaa-mm-dd)" {...field('fecha')} />
      {!form.fields.all_day && <Campo etiqueta="Hora de inicio (hh:mm)" {...field('hora')} />}
      <Campo etiqueta="Fecha de fin (aaaa-mm-dd)" {...endField('fin')} />
      {!form.fields.all_day && <Campo etiqueta="Hora de fin (hh:mm)" {...endField('horaFin')} />}
      <AppText kind="muted">{zoneName(form.fields.timezone)}</AppText>
      <Campo etiqueta="Ubicación" placeholder="Dirección o lugar" {...field('location')} />
      <Campo etiqueta="Notas" multilinea {...field('description')} />
      <Opciones etiqueta="Estado" opciones={EVENT_STATES} {...field('status')} />
      {evento && (
        <Button kind="danger" title="Eliminar evento" onPress={() => void remove(evento)} />
      )}
    </Formulario>
  );
}
