import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { httpStatus } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { zoneName } from '@/core/format/formatters';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { SwitchRow } from '@/core/ui/switch-row';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { refreshWorkshop } from '@/workshop/records/queries';
import type { Cita } from '@/workshop/records/types';

import { calendario } from './calendario';
import { eventForm, eventOf } from './event-form';
import { EVENT_STATES } from './labels';
import { saveEvent } from './save-event';
import { knownZone } from './zoned-time';

type Props = {
  /** Left out for a new one. */
  evento?: Cita;
  /** The day that the agenda shows. */
  dia: string;
  /** The agenda's time zone. */
  zona: string;
  cerrar: () => void;
};

/** The form of an event. */
export function EditorEvento({ evento, dia, zona, cerrar }: Props) {
  const cache = useQueryClient();
  const zone = knownZone(evento?.timezone, zona);
  const [start] = useState(() => eventForm(evento, dia, zone));
  const form = useForm({
    place: evento ? `event ${evento.id}` : 'new event',
    title: evento ? 'Editar evento' : 'Nuevo evento',
    start,
    onClose: cerrar,
  });
  const { field, saving } = form;
  const { busy: removing, run } = useOneAtATime();

  const endField = (name: 'fin' | 'horaFin') => ({
    valor: form.fields[name],
    onChange: (text: string) => form.change({ [name]: text, withoutEnd: false }),
  });

  const save = () =>
    form.save(async (fields) => {
      await saveEvent(eventOf(fields, zone), evento?.id);
      await refreshWorkshop(cache);
    });
  const remove = async (id: number) => {
    try {
      await calendario.borrar(id);
    } catch (failure) {
      // It may be gone already: by an earlier try whose answer got lost, or from another phone.
      const isGone = httpStatus(failure) === 404;
      if (!isGone) return showAlert('No se pudo eliminar. Intenta de nuevo.');
    }
    await refreshWorkshop(cache);
    form.leave();
  };
  const askToRemove = async ({ id, title }: Cita) => {
    const sure = await askToConfirm({
      title: 'Eliminar evento',
      message: title,
      action: 'Eliminar',
      cancel: 'Cancelar',
      destructive: true,
    });
    if (sure) await run(() => remove(id));
  };

  return (
    <Formulario
      {...form.frame}
      guardando={saving || removing}
      // A new one can be left meanwhile; of an old one the agenda would still show what it said before.
      onCerrar={evento ? form.close : form.leave}
      onGuardar={save}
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
      <AppText kind="muted">{zoneName(zone)}</AppText>
      <Campo etiqueta="Ubicación" placeholder="Dirección o lugar" {...field('location')} />
      <Campo etiqueta="Notas" multilinea {...field('description')} />
      <Opciones etiqueta="Estado" opciones={EVENT_STATES} {...field('status')} />
      {evento && (
        <Button kind="danger" title="Eliminar evento" onPress={() => void askToRemove(evento)} />
      )}
    </Formulario>
  );
}
