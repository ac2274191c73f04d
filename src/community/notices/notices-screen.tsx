import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { FlatList, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGoBack } from '@/community/use-go-back';
import { showAlert } from '@/core/device/dialogs';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando, Vacio } from '@/core/ui/states';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { avisos, type Aviso } from './api';
import { FilaAviso } from './notice-row';
import { Paginador } from './pager';
import { AlertasTelefono } from './phone-alerts';
import { useAvisos } from './use-notices';

export function Notificaciones() {
  const { C, st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const router = useRouter();
  const volver = useGoBack();
  const cache = useQueryClient();
  const [pagina, setPagina] = useState(1);
  const { data, isError, refetch } = useAvisos(pagina);
  const lectura = useOneAtATime();
  // The first page tells it too, while another one is on its way or doesn't come.
  const primera = useAvisos(1).data;
  const paginas = (data ?? primera)?.meta.last_page ?? 1;

  const abrir = async ({ id, tipo, destino_id }: Aviso) => {
    try {
      await avisos.leer(id);
      await cache.invalidateQueries(AVISOS, { throwOnError: true });
    } catch {
      return showAlert('No se pudo abrir', 'Revisa tu conexión.');
    }
    // Whoever tapped again while this took its time still gets one screen.
    if (tipo === 'mensaje') {
      router.navigate({ pathname: '/mensajes/[id]', params: { id: destino_id } });
    } else if (tipo === 'orden') {
      router.navigate({ pathname: '/taller/trabajos', params: { ordenId: destino_id } });
    }
  };
  const leerTodas = () =>
    lectura.run(async () => {
      try {
        await avisos.leerTodas();
        await cache.invalidateQueries(AVISOS);
      } catch {
        showAlert('No se pudo actualizar', 'Intenta nuevamente.');
      }
    });

  return (
    <View style={[st.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={st.bar}>
        <Pressable
          role="button"
          aria-label="Volver"
          onPress={volver}
          style={({ pressed }) => [st.back, pressed && st.pressed]}
        >
          <Ionicons name="chevron-back" size={24} color={C.text} />
        </Pressable>
        <Text style={st.title} role="heading" numberOfLines={1}>
          Notificaciones
        </Text>
        {!!data?.meta.sin_leer && (
          <Pressable
            role="button"
            disabled={lectura.busy}
            onPress={() => void leerTodas()}
            style={({ pressed }) => [st.action, (pressed || lectura.busy) && st.pressed]}
          >
            <Text style={st.actionText}>Leer todas</Text>
          </Pressable>
        )}
      </View>
      <AlertasTelefono />
      <View style={st.body}>
        {data ? (
          <FlatList
            key={pagina}
            data={data.data}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <FilaAviso aviso={item} onAbrir={abrir} />}
            refreshControl={<Recargar actualizar={() => refetch()} />}
            ListEmptyComponent={<Vacio texto="No tienes notificaciones todavía." />}
          />
        ) : isError ? (
          <RetryText text="No se pudieron cargar. Toca para reintentar." onRetry={refetch} />
        ) : (
          <Cargando />
        )}
      </View>
      {paginas > 1 && <Paginador pagina={pagina} paginas={paginas} onIr={setPagina} />}
    </View>
  );
}

/** Every page, and the bell. */
const AVISOS = { queryKey: ['notificaciones'] };

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingRight: 6 },
    back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.5 },
    title: { flex: 1, marginLeft: -6, fontSize: 20, color: C.text },
    action: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
    actionText: { fontSize: 15, fontWeight: '600', color: C.accent },
    body: { flex: 1 },
  }) as const;
