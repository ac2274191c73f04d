import { FlashList } from '@shopify/flash-list';
import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { loadMore } from '@/community/load-more';
import { nextPageOf, type PaginaComunidad } from '@/community/pages';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useDebounce } from '@/core/query/use-debounce';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Recargar } from '@/core/ui/pull-refresh';
import { Cargando, RetryMessage, Vacio } from '@/core/ui/states';

import { fetchDirectory, type MiembroDirectorio } from './api';
import { Control } from './directory-button';
import { FilaTapicero } from './member-row';
import { MapaTapiceros } from './members-map';
import { Buscador } from './search-box';
import { useCercaDeMi } from './use-near-me';

/** The upholsterers of the community, found by name, place or trade, or by how near they are. */
export function Directorio() {
  const { C, st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const { user } = useAuth();
  const [texto, setTexto] = useState('');
  const busqueda = useDebounce(texto, 300).trim();
  const { posicion, buscando, aviso, localizar } = useCercaDeMi();
  const [conMapa, setConMapa] = useState(true);
  const lista = useInfiniteQuery({
    queryKey: ['directorio', user?.id, busqueda, posicion],
    queryFn: ({ pageParam }) =>
      fetchDirectory(pageParam, 30, {
        search: busqueda,
        ...(posicion && { lat: posicion.latitude, lng: posicion.longitude }),
      }),
    initialPageParam: 1,
    getNextPageParam: nextPageOf,
    select: filasDe,
    // The map keeps the last members while the next ones are on their way.
    placeholderData: keepPreviousData,
  });

  const { filas = [], total = 0 } = lista.data ?? {};
  const cabecera = (
    <View style={st.listHead}>
      {conMapa && <MapaTapiceros items={filas} ubicacion={posicion} />}
      {!lista.isPlaceholderData && (
        <>
          <View style={st.summary}>
            <Text style={st.count}>{total} COLEGAS</Text>
            <Text style={st.order}>
              {posicion ? 'Por distancia · línea recta' : 'Explora la comunidad'}
            </Text>
          </View>
          {filas.some(({ demo }) => demo) && (
            <Text style={st.demo}>
              Demostración local · personas ficticias, ubicaciones de referencia.
            </Text>
          )}
        </>
      )}
    </View>
  );

  return (
    <View style={[st.screen, { paddingTop: top + 16 }]}>
      <View style={st.head}>
        <View>
          <Text style={st.title} role="heading">
            Directorio
          </Text>
          <Text style={st.intro}>Conoce a los colegas de tu zona.</Text>
        </View>
        <Buscador texto={texto} onCambiar={setTexto} />
        <View style={st.controls}>
          <Control
            icono="locate-outline"
            texto={posicion ? 'Actualizar ubicación' : 'Cerca de mí'}
            ocupado={buscando}
            onPress={() => void localizar()}
          />
          <Control
            icono={conMapa ? 'list-outline' : 'map-outline'}
            texto={conMapa ? 'Solo lista' : 'Ver mapa'}
            onPress={() => setConMapa(!conMapa)}
          />
        </View>
        {!!aviso && (
          <Text style={st.notice} role="status" accessibilityLiveRegion="polite">
            {aviso}
          </Text>
        )}
      </View>
      {lista.isPending ? (
        <Cargando />
      ) : lista.isError ? (
        <RetryMessage texto="No se pudo cargar el directorio." onRetry={() => lista.refetch()} />
      ) : (
        <FlashList
          data={lista.isPlaceholderData ? [] : filas}
          // A member who changes places while the pages load may come twice.
          keyExtractor={({ id }, i) => `${id}-${i}`}
          renderItem={({ item }) => <FilaTapicero persona={item} />}
          contentContainerStyle={st.list}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          onEndReached={() => void loadMore(lista)}
          onEndReachedThreshold={0.4}
          refreshControl={<Recargar actualizar={() => lista.refetch()} />}
          ListHeaderComponent={cabecera}
          ListEmptyComponent={
            lista.isPlaceholderData ? (
              <Cargando />
            ) : (
              <Vacio
                texto={
                  texto
                    ? 'No encontramos tapiceros con esa búsqueda.'
                    : 'Todavía no hay tapiceros publicados.'
                }
              />
            )
          }
          ListFooterComponent={
            lista.isFetchingNextPage ? (
              <ActivityIndicator style={st.more} color={C.accent} />
            ) : lista.hasNextPage ? (
              <Pressable role="button" style={st.more} onPress={() => void loadMore(lista)}>
                <Text style={st.moreText}>Ver más tapiceros</Text>
              </Pressable>
            ) : null
          }
        />
      )}
    </View>
  );
}

/** Outside the screen, so that the rows stay the same ones until other pages come. */
const filasDe = ({ pages }: { pages: PaginaComunidad<MiembroDirectorio>[] }) => ({
  filas: pages.flatMap(({ items }) => items),
  total: pages[0]!.total,
});

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    head: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
    title: { fontSize: C.titleSize, color: C.text },
    intro: { fontSize: 14, lineHeight: 20, color: C.muted },
    controls: { flexDirection: 'row', gap: 8 },
    notice: { fontSize: 13, lineHeight: 18, color: C.muted },
    list: { paddingHorizontal: 16, paddingBottom: 24 },
    listHead: { gap: 12 },
    summary: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 4 },
    count: { fontSize: 12, fontWeight: '600', letterSpacing: 1, color: C.text },
    order: { fontSize: 12, color: C.muted },
    demo: { fontSize: 12, lineHeight: 17, color: C.muted },
    more: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
    moreText: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
