/*
 * Turns a chosen day and a view into a run of dates, loads the events between the first and last
 * of them, and draws them as a grid and as lists. The time zone is settled first, because today's
 * date and the bounds of the query depend on it. The grid and the lists get the same events and
 * each filter them by day. The arrows, the grid and the Hoy button change just the chosen day; the
 * dates, the bounds and the query follow from it on the next render.
 */
import { useState, useSyncExternalStore } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { everyMinute } from '@/core/dates/ticks';
import { zoneName } from '@/core/format/formatters';
import { usePreferencias, zonaDispositivo } from '@/core/preferences/use-preferences';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';
import { Tabs } from '@/core/ui/tabs';
import { PantallaTaller } from '@/core/ui/titled-screen';
import type { Cita } from '@/workshop/records/types';

import { agendaQuery } from './calendario';
import { DayEvents } from './day-events';
import { DayGrid } from './day-grid';
import { boundsOfDay, diasVista, moverFecha, VIEWS, type AgendaView } from './days';
import { EditorEvento } from './event-editor';
import { periodTitle } from './labels';
import { knownZone, partesFecha } from './zoned-time';

/**
 * Null stands for a closed editor and an empty object for a new event. Each opening creates a new
 * object, even for the same event, so its identity tells one opening from another.
 */
type Editor = { evento?: Cita };

/** The workshop's calendar, by month, week or day. */
export function Agenda() {
  const { idioma, zona_horaria } = usePreferencias().preferencias;
  const { user } = useAuth();
  const { bottom } = useSafeAreaInsets();
  const zone = knownZone(zona_horaria, zonaDispositivo());
  // The snapshot is a date text, so ticks within one day compare equal and cause no render. When
  // the date changes in the zone, the text differs and the screen renders again.
  const today = useSyncExternalStore(everyMinute, () => partesFecha(Date.now(), zone).fecha);
  // Null means that the selection follows today, even past midnight. A chosen day stays fixed
  // until the Hoy button sets null again.
  const [chosen, setChosen] = useState<string | null>(null);
  const [view, setView] = useState<AgendaView>('Mes');
  const [editor, setEditor] = useState<Editor | null>(null);

  const day = chosen ?? today;
  const days = diasVista(day, view);
  // For 2024-07-20 in the month view, the range runs from the start of 2024-07-01 to the end of
  // 2024-08-11. Choosing another day of July keeps both bounds, and so the query key.
  const from = boundsOfDay(days[0]!, zone).start;
  const to = boundsOfDay(days.at(-1)!, zone).end;
  const agenda = useQuery(agendaQuery(user?.id, from, to));
  // Until data arrives, the grid is drawn without dots. The lists wait for the data itself, so
  // that they don't report a day as empty while it loads.
  const events = agenda.data?.events ?? [];

  return (
    <PantallaTaller titulo="Agenda" onNuevo={() => setEditor({})}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
        refreshControl={<Recargar />}
      >
        <AppText kind="muted">{`${agenda.data?.name || 'Mi taller'} · ${zoneName(zone)}`}</AppText>
        <Tabs names={VIEWS} current={view} onChoose={setView} />
        <View style={styles.period}>
          <IconButton
            icon="chevron-back"
            label="Periodo anterior"
            onPress={() => setChosen(moverFecha(day, view, -1))}
          />
          <AppText kind="heading" style={styles.periodName}>
            {periodTitle(day, view, idioma)}
          </AppText>
          <IconButton
            icon="chevron-forward"
            label="Periodo siguiente"
            onPress={() => setChosen(moverFecha(day, view, 1))}
          />
          <Button small kind="secondary" title="Hoy" onPress={() => setChosen(null)} />
        </View>
        {view !== 'Día' && (
          <DayGrid
            days={days}
            day={day}
            today={today}
            events={events}
            zone={zone}
            language={idioma}
            onChoose={setChosen}
          />
        )}
        {agenda.isPending && <Cargando />}
        {agenda.isError && (
          <RetryText text="No se pudo cargar el calendario. Reintentar" onRetry={agenda.refetch} />
        )}
        {agenda.data &&
          (view === 'Semana' ? days : [day]).map((one) => (
            <DayEvents
              key={one}
              day={one}
              events={events}
              zone={zone}
              language={idioma}
              onOpen={(evento) => setEditor({ evento })}
            />
          ))}
      </ScrollView>
      {editor && (
        <EditorEvento
          evento={editor.evento}
          dia={day}
          zona={zone}
          // Close only this form: the user may have opened another one before its save has ended.
          cerrar={() => setEditor((now) => (now === editor ? null : now))}
        />
      )}
    </PantallaTaller>
  );
}

const styles = {
  content: { gap: 16, padding: 16 },
  period: { flexDirection: 'row', alignItems: 'center' },
  periodName: { flex: 1, textAlign: 'center' },
} as const;
