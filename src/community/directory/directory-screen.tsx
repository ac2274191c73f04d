/*
 * Shows the directory's screen: a search field, buttons for location and map, and one list whose
 * header holds the map and the total. The typed text is debounced and then forms the query's key
 * together with the user's id and the position, so a change to any of them selects another paged
 * query. While that one loads, the previous pages stand in as placeholder data: the map goes on
 * showing them, whereas the rows and the total are hidden. Reaching the end of the list, or
 * pressing the button in its footer, loads a further page.
 */
import { useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { loadMore } from '@/community/load-more';
import { NotRead } from '@/community/not-read';
import type { PaginaComunidad } from '@/community/pages';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useDebounce } from '@/core/query/use-debounce';
import { useInfiniteQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';
import { PageHead } from '@/core/ui/page-head';
import { Recargar } from '@/core/ui/pull-refresh';
import { RecycledList } from '@/core/ui/recycled-list';
import { SearchField } from '@/core/ui/search-field';
import { Cargando, Vacio } from '@/core/ui/states';

import type { MiembroDirectorio } from './api';
import { MemberRow } from './member-row';
import { MapaTapiceros } from './members-map';
import { directoryQuery } from './queries';
import { useNearMe } from './use-near-me';

/**
 * The community's members as a list and on a map, with a search by name, place or trade, and sorted
 * by distance if the user shares their location.
 */
export function Directorio() {
  const { C, st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const { user } = useAuth();
  const [text, setText] = useState('');
  // The query follows this delayed copy while the field shows `text` at once, so that typing
  // doesn't request a page for each letter. The trim makes "ana" and "ana " the same query key, so
  // they share one cached result.
  const search = useDebounce(text, 300).trim();
  // `position` is null until `locate` succeeds. The new value then enters the query's key, and the
  // list is requested again with the coordinates.
  const { position, locating, notice, locate } = useNearMe();
  // When this is false the map is unmounted, not just hidden, so showing it again opens its page
  // from the start.
  const [withMap, setWithMap] = useState(true);
  // `select` changes the shape of the result: `list.data` is `{ rows, total }` here, not the raw
  // pages. The user's id is in the key so that pages fetched for one account, with its
  // `is_following` values, aren't shown to another.
  const list = useInfiniteQuery({
    ...directoryQuery(user?.id, search, position),
    select: rowsAndTotal,
  });

  // The defaults apply until the first page has arrived. `rows` grows with each page, but `total`
  // is the count that came with the first one: with two pages of 30 loaded out of 75 members,
  // `rows` has 60 entries and the heading says 75.
  const { rows = [], total = 0 } = list.data ?? {};
  // The header scrolls with the list. The map gets `rows` even when they are placeholders, so it
  // isn't emptied between two searches. The total and the note on demo profiles are left out
  // meanwhile, because they would describe the previous search.
  const header = (
    <View style={st.listHead}>
      {withMap && <MapaTapiceros items={rows} ubicacion={position} />}
      {!list.isPlaceholderData && (
        <>
          <View style={st.summary}>
            <Text style={st.count}>{total} COLEGAS</Text>
            <Text style={st.order}>
              {position ? 'Por distancia · línea recta' : 'Explora la comunidad'}
            </Text>
          </View>
          {rows.some(({ demo }) => demo) && (
            <Text style={st.demo}>
              Demostración local · personas ficticias, ubicaciones de referencia.
            </Text>
          )}
        </>
      )}
    </View>
  );

  // On the first load there is no data, so only the spinner shows below the head. After a change
  // of search, placeholder data makes `isPending` false and `list.data` present, so the list stays
  // mounted with no rows. That keeps the map in its header alive, and the spinner comes from
  // `ListEmptyComponent` instead. Only real data without rows gives the message that nobody was
  // found.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <View style={st.head}>
        <PageHead title="Directorio" text="Conoce a los colegas de tu zona." />
        <SearchField
          value={text}
          onChange={setText}
          label="Buscar tapiceros"
          placeholder="Nombre, ciudad o especialidad"
        />
        <View style={st.controls}>
          <Button
            kind="secondary"
            icon="locate-outline"
            title={position ? 'Actualizar ubicación' : 'Cerca de mí'}
            busy={locating}
            style={st.control}
            onPress={() => void locate()}
          />
          <Button
            kind="secondary"
            icon={withMap ? 'list-outline' : 'map-outline'}
            title={withMap ? 'Solo lista' : 'Ver mapa'}
            style={st.control}
            onPress={() => setWithMap(!withMap)}
          />
        </View>
        {!!notice && (
          <Text style={st.notice} role="status" accessibilityLiveRegion="polite">
            {notice}
          </Text>
        )}
      </View>
      <NotRead list={list} text="No se pudo cargar el directorio." />
      {list.isPending && <Cargando />}
      {list.data && (
        <RecycledList
          data={list.isPlaceholderData ? [] : rows}
          // The key includes the index, because the same member may be listed twice: their position
          // can change between two page requests.
          keyExtractor={({ id }, i) => `${id}-${i}`}
          renderItem={({ item }) => <MemberRow persona={item} />}
          contentContainerStyle={st.list}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          onEndReached={() => void loadMore(list)}
          onEndReachedThreshold={0.4}
          refreshControl={<Recargar actualizar={() => list.refetch()} />}
          ListHeaderComponent={header}
          ListEmptyComponent={
            list.isPlaceholderData ? (
              <Cargando />
            ) : (
              <Vacio
                texto={
                  text
                    ? 'No encontramos tapiceros con esa búsqueda.'
                    : 'Todavía no hay tapiceros publicados.'
                }
              />
            )
          }
          ListFooterComponent={
            list.isFetchingNextPage ? (
              <ActivityIndicator style={st.more} color={C.accent} />
            ) : list.hasNextPage ? (
              <Button
                kind="quiet"
                title="Ver más tapiceros"
                style={st.more}
                onPress={() => void loadMore(list)}
              />
            ) : null
          }
        />
      )}
    </View>
  );
}

/**
 * Combines the loaded pages. Defined outside the component, so that the query only calls it again
 * when the pages change.
 */
const rowsAndTotal = ({ pages }: { pages: PaginaComunidad<MiembroDirectorio>[] }) => ({
  rows: pages.flatMap(({ items }) => items),
  total: pages[0]!.total,
});

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    head: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
    controls: { flexDirection: 'row', gap: 8 },
    // The button with the longer text gets more of the row.
    control: { flexGrow: 1, flexShrink: 1 },
    notice: { fontSize: 13, lineHeight: 18, color: C.muted },
    list: { paddingHorizontal: 16, paddingBottom: 24 },
    listHead: { gap: 12 },
    summary: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 4 },
    count: { fontSize: 12, fontWeight: '600', letterSpacing: 1, color: C.text },
    order: { fontSize: 12, color: C.muted },
    demo: { fontSize: 12, lineHeight: 17, color: C.muted },
    more: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  }) as const;
