import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { httpStatus, spanishMessage } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { zoneName } from '@/core/format/formatters';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { SwitchRow } from '@/core/ui/switch-row';
import { Campo } from '@/core/ui/text-field';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { refreshWorkshop } from '@/workshop/records/queries';
import type { Cita } from '@/workshop/records/types';

import { calendario } from './calendario';
import { eventForm, eventOf, type EventForm } from './event-form';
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

/** The form of an event. It can be left while it is being saved: the save then goes on without it. */
export function EditorEvento({ evento, dia, zona, cerrar }: Props) {
  const cache = useQueryClient();
  const zone = knownZone(evento?.timezone, zona);
  const [form, setForm] = useState(() => eventForm(evento, dia, zone));
  const { busy, run } = useOneAtATime();
  const left = useRef(false);

  const write = (changed: Partial<EventForm>) => setForm((now) => ({ ...now, ...changed }));
  const field = (name: 'title' | 'location' | 'description' | 'fecha' | 'hora') => ({
    valor: form[name],
    onChange: (text: string) => write({ [name]: text }),
  });
  const endField = (name: 'fin' | 'horaFin') => ({
    valor: form[name],
    onChange: (text: string) => write({ [name]: text, withoutEnd: false }),
  });

  const finish = async () => {
    await refreshWorkshop(cache);
    cerrar();
  };
  const save = async () => {
    try {
      await saveEvent(eventOf(form, zone), evento?.id);
    } catch (failure) {
      // Who has left meant to save nothing.
      return left.current ? undefined : tellWhy(failure);
    }
    await finish();
  };
  const remove = async (id: number) => {
    try {
      await calendario.borrar(id);
    } catch (failure) {
      // It may be gone already: by an earlier try whose answer got lost, or from another phone.
      const isGone = httpStatus(failure) === 404;
      if (!isGone) return showAlert('No se pudo eliminar. Intenta de nuevo.');
    }
    await finish();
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
      visible
      titulo={evento ? 'Editar evento' : 'Nuevo evento'}
      guardando={busy}
      onCerrar={() => {
        left.current = true;
        cerrar();
      }}
      onGuardar={() => run(save)}
    >
      <Campo etiqueta="Título" placeholder="Entrega, visita, instalación…" {...field('title')} />
      <SwitchRow
        label="Todo el día"
        value={form.all_day}
        onChange={(all_day) => write({ all_day })}
      />
      <Campo etiqueta="Fecha de inicio (aaaa-mm-dd)" {...field('fecha')} />
      {!form.all_day && <Campo etiqueta="Hora de inicio (hh:mm)" {...field('hora')} />}
      <Campo etiqueta="Fecha de fin (aaaa-mm-dd)" {...endField('fin')} />
      {!form.all_day && <Campo etiqueta="Hora de fin (hh:mm)" {...endField('horaFin')} />}
      <AppText kind="muted">{zoneName(zone)}</AppText>
      <Campo etiqueta="Ubicación" placeholder="Dirección o lugar" {...field('location')} />
      <Campo etiqueta="Notas" multilinea {...field('description')} />
      <Opciones
        etiqueta="Estado"
        opciones={EVENT_STATES}
        valor={form.status}
        onChange={(status) => write({ status })}
      />
      {evento && (
        <Button kind="danger" title="Eliminar evento" onPress={() => void askToRemove(evento)} />
      )}
    </Formulario>
  );
}

/** The server's refusals name fields that have other names here. */
const tellWhy = (failure: unknown) => {
  const advice = 'Revisa los datos e intenta de nuevo.';
  showAlert('No se pudo guardar', httpStatus(failure) ? advice : spanishMessage(failure, advice));
};
