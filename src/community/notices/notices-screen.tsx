/*
 * Shows the member's notices one page at a time, with a pager below. The page number held here
 * picks the query, and the answer fills the list, the button that reads all, and the page count.
 * Opening a notice marks it as read on the server, waits for the refresh of the cached notices,
 * and then navigates by the notice's type. Reading all makes the same two steps without
 * navigating.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { refreshNotices } from '@/community/refresh';
import { useGoBack } from '@/community/use-go-back';
import { showAlert } from '@/core/device/dialogs';
import { avisos, type Aviso } from '@/core/notices/api';
import { useNotices } from '@/core/notices/use-notices';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { ScreenBar } from '@/core/ui/screen-bar';
import { Cargando, Vacio } from '@/core/ui/states';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { NoticeRow } from './notice-row';
import { Pager } from './pager';
import { PhoneAlerts } from './phone-alerts';

export function Notificaciones() {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const router = useRouter();
  const goBack = useGoBack();
  const cache = useQueryClient();
  const [page, setPage] = useState(1);
  const { data, isError, refetch } = useNotices(page, true);
  // Its busy flag belongs to the button that reads all; opening a notice doesn't go through it.
  const reading = useOneAtATime();
  // The first page tells it too, while another one is on its way or doesn't come.
  const first = useNotices(1).data;
  // If page 3 has no data yet and the first page says there are 4, this stays 4, so the pager
  // remains and one can step back. With neither answer it is 1, which hides the pager.
  const pages = (data ?? first)?.meta.last_page ?? 1;

  // Marks the notice as read before leaving the screen. A type other than the two below is marked
  // and refreshed but opens nothing.
  const abrir = async ({ id, tipo, destino_id }: Aviso) => {
    try {
      await avisos.leer(id);
      // Without throwOnError a failed refresh might go unnoticed here. With it, the failure of
      // either call is meant to end in the alert.
      await refreshNotices(cache, { throwOnError: true });
    } catch {
      // Returning here skips the navigation, so the member stays on the list and can tap again.
      return showAlert('No se pudo abrir', 'Revisa tu conexión.');
    }
    // Whoever tapped again while this took its time still gets one screen.
    if (tipo === 'mensaje') {
      router.navigate({ pathname: '/mensajes/[id]', params: { id: destino_id } });
    } else if (tipo === 'orden') {
      router.navigate({ pathname: '/taller/trabajos', params: { ordenId: destino_id } });
    }
  };
  const readAll = () =>
    reading.run(async () => {
      // Failures are caught inside the job, so the promise that the button discards with void
      // doesn't reject because of them.
      try {
        await avisos.leerTodas();
        await refreshNotices(cache);
      } catch {
        showAlert('No se pudo actualizar', 'Intenta nuevamente.');
      }
    });

  return (
    <View style={[st.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <ScreenBar title="Notificaciones" onBack={goBack}>
        {!!data?.meta.sin_leer && (
          <Button
            kind="quiet"
            title="Leer todas"
            busy={reading.busy}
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
            renderItem={({ item }) => <NoticeRow notice={item} onOpen={abrir} />}
            refreshControl={<Recargar actualizar={() => refetch()} />}
            ListEmptyComponent={<Vacio texto="No tienes notificaciones todavía." />}
          />
        ) : isError ? (
          <RetryText text="No se pudieron cargar. Toca para reintentar." onRetry={refetch} />
        ) : (
          <Cargando />
        )}
      </View>
      {pages > 1 && <Pager page={page} pages={pages} onGo={setPage} />}
    </View>
  );
}

/**
 * The body takes the height that the bar, the alerts control and the pager leave, which keeps the
 * pager at the bottom even when the list is short.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    body: { flex: 1 },
  }) as const;
