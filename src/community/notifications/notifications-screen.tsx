/*
 * Shows the notifications page by page and lets the user open one or mark all as read. Both
 * actions go through the run function of useJobs, which gets a name for the job, the request, and
 * the texts for a failure. Opening waits for the result and navigates only if the request
 * succeeded and this screen still has the focus. The page number in local state selects the query
 * that feeds the list and the page steps.
 */
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGoBack } from '@/community/use-go-back';
import { avisos, type Aviso } from '@/core/notifications/api';
import { useNotifications } from '@/core/notifications/use-notifications';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';
import { PageSteps } from '@/core/ui/page-steps';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { ScreenBar } from '@/core/ui/screen-bar';
import { Cargando, Vacio } from '@/core/ui/states';
import { useJobs } from '@/core/ui/use-jobs';

import { NotificationRow } from './notification-row';
import { PhoneAlerts } from './phone-alerts';

export function Notificaciones() {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const router = useRouter();
  const goBack = useGoBack();
  const navigation = useNavigation();
  // Pages count from 1. Changing it also changes the list's key, so each page gets a new FlatList
  // that starts at the top.
  const [page, setPage] = useState(1);
  const { data, isError, refetch } = useNotifications(page);
  // The value of running is the name of a job, so it can be compared with the names passed to run
  // below.
  const { running, run } = useJobs('notifications', 'Notificaciones');
  // While another page is loading or has failed, the number of pages comes from the first page.
  const first = useNotifications(1).data;
  // With page 3 failed and a first page that reports 4 pages, this is 4 and the steps stay usable.
  // If neither page has data it falls back to 1, and the steps are hidden.
  const pages = (data ?? first)?.meta.last_page ?? 1;

  // Marks the notification as read, then opens what it is about. Types other than the two below
  // open nothing.
  const abrir = async ({ id, tipo, destino_id }: Aviso) => {
    // The id is part of the job's name, so opening 7 and opening 8 are different jobs, and neither
    // makes the button for reading all look busy.
    const isRead = await run(`open ${id}`, () => avisos.leer(id), 'No se pudo abrir', {
      whyNot: 'Revisa tu conexión.',
      // A way back to this screen, handed over with the failure text because the user may have
      // left before the request ends.
      open: () => router.navigate('/notificaciones'),
    });
    // Don't navigate if the user has left, or if an earlier tap has already opened a screen.
    if (!isRead || !navigation.isFocused()) return;
    // The same destino_id goes to each route under a different parameter name: id for a
    // conversation, ordenId for a job order.
    if (tipo === 'mensaje') {
      router.navigate({ pathname: '/mensajes/[id]', params: { id: destino_id } });
    } else if (tipo === 'orden') {
      router.navigate({ pathname: '/taller/trabajos', params: { ordenId: destino_id } });
    }
  };
  // The name has to match the one compared with running in the button below, or the button would
  // never look busy.
  const readAll = () =>
    run('read all', avisos.leerTodas, 'No se pudo actualizar', { whyNot: 'Intenta nuevamente.' });

  return (
    <View style={[st.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <ScreenBar title="Notificaciones" onBack={goBack}>
        {!!data?.meta.sin_leer && (
          <Button
            kind="quiet"
            title="Leer todas"
            busy={running === 'read all'}
            onPress={() => void readAll()}
          />
        )}
      </ScreenBar>
      <PhoneAlerts />
      <View style={st.body}>
        {data ? (
          <FlatList
            key={page}
            data={data.data}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <NotificationRow notification={item} onOpen={abrir} />}
            refreshControl={<Recargar actualizar={() => refetch()} />}
            ListEmptyComponent={<Vacio texto="No tienes notificaciones todavía." />}
          />
        ) : isError ? (
          <RetryText text="No se pudieron cargar. Toca para reintentar." onRetry={refetch} />
        ) : (
          <Cargando />
        )}
      </View>
      {pages > 1 && (
        <View style={st.steps}>
          <PageSteps page={page} lastPage={pages} onPage={setPage} />
        </View>
      )}
    </View>
  );
}

/**
 * The steps get their border and padding here, on the wrapping view, so nothing is drawn at the
 * bottom when there is a single page.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    body: { flex: 1 },
    steps: {
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
  }) as const;
