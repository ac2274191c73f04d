/*
 * Shows the ranking as one scrolling list, with the podium, the user's own place and the country
 * filter in its header. The chosen country is the only state held here, and it is part of the
 * query key, so a new choice switches to another cache entry with its own pages. The loaded pages
 * are split into the podium and the other members, who become the rows. Loading, failure and an
 * empty ranking are drawn in the header too, so the filter stays within reach in each of these
 * states.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommunityBar } from '@/community/feed/community-actions';
import { loadMore } from '@/community/load-more';
import { NotRead } from '@/community/not-read';
import { useInfiniteQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Recargar } from '@/core/ui/pull-refresh';
import { RecycledList } from '@/core/ui/recycled-list';
import { Cargando, RetryMessage } from '@/core/ui/states';

import { RankingFilter } from './filter';
import { OwnPlace } from './own-place';
import { entriesOf, podiumAndOthers } from './places';
import { Podium } from './podium';
import { rankingQuery } from './queries';
import { RankingRow } from './ranking-row';

/** The members ranked by the likes and comments on their photos, worldwide or in one country. */
export function Ranking() {
  const { C, st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const router = useRouter();
  const { user } = useAuth();
  // Null stands for the whole world and is what the screen starts with.
  const [country, setCountry] = useState<string | null>(null);
  // The user's id belongs to the key because the response also carries the user's own place.
  // Without it, another account on the same device could be shown the cached place of the previous
  // one.
  const ranking = useInfiniteQuery(rankingQuery(user?.id, country));

  // Before the first response this is an empty list, so the lines below need no loading check of
  // their own.
  const pages = ranking.data?.pages ?? [];
  // The total and the user's own place are read from the first page, however many are loaded. A
  // missing `meta` also tells the rendering below that there is nothing to show yet.
  const meta = pages[0]?.meta;
  const { podium, others } = podiumAndOthers(entriesOf(pages));
  // `Number` on both sides of the later comparison makes an id of "7" equal to 7. Without an own
  // place this is NaN, which equals nothing, not even another NaN, so no row is marked as the
  // user's.
  const me = Number(meta?.me?.person_id);

  // Shared by the podium and the rows, so both open a profile through the same route.
  const openProfile = (slug: string) =>
    router.push({ pathname: '/tapicero/[slug]', params: { slug } });

  // The order of the cases matters. A failed refresh or next page sets `isError` although earlier
  // pages are still there; testing `meta` first keeps those on screen, and `NotRead` above the
  // list is given the failed query. The full-size failure message is left for when nothing has
  // loaded, and the spinner for when there is neither data nor an error.
  const body = meta ? (
    <>
      <View style={st.line}>
        <Text style={st.detail}>Clasificación histórica</Text>
        <Text style={st.detail}>{meta.total ?? 0} tapiceros</Text>
      </View>
      {podium.length > 0 && <Podium winners={podium} onOpen={openProfile} />}
      <OwnPlace me={meta.me} />
      {others.length > 0 && (
        <View style={[st.line, st.listHead]}>
          <Text style={st.listTitle} role="heading">
            La comunidad
          </Text>
          <Text style={st.detail}>Puntos</Text>
        </View>
      )}
      {podium.length + others.length === 0 && (
        <View style={st.state}>
          <Ionicons name="people-outline" size={40} color={C.muted} aria-hidden />
          <Text style={st.emptyTitle}>Este ranking está por comenzar.</Text>
          <Text style={st.emptyText}>
            Las primeras interacciones pondrán el talento en lo alto.
          </Text>
        </View>
      )}
    </>
  ) : ranking.isError ? (
    <View style={st.failure}>
      <Ionicons
        name="cloud-offline-outline"
        size={40}
        color={C.muted}
        style={st.cloud}
        aria-hidden
      />
      <RetryMessage texto="No pudimos cargar el ranking." onRetry={() => ranking.refetch()} />
    </View>
  ) : (
    <Cargando />
  );

  // `extraData` hands the list the user's id, on which the rows depend although it isn't in
  // `data`. With a threshold of 0.4, more is requested when the end is less than 0.4 of the
  // visible height away. The two spinners don't overlap: in TanStack Query `isRefetching` leaves
  // out the loading of a next page, which the footer shows through `isFetchingNextPage`.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <CommunityBar>
        <View style={st.name}>
          <Ionicons name="trophy" size={20} color={C.accent} aria-hidden />
          <Text style={st.barTitle}>Ranking</Text>
        </View>
      </CommunityBar>
      {meta && <NotRead list={ranking} text="No pudimos cargar el ranking." />}
      <RecycledList
        data={others}
        extraData={me}
        keyExtractor={({ person_id }) => String(person_id)}
        renderItem={({ item }) => (
          <RankingRow entry={item} isMe={Number(item.person_id) === me} onOpen={openProfile} />
        )}
        onEndReached={() => void loadMore(ranking)}
        onEndReachedThreshold={0.4}
        // The list must not keep a visible member in view. After a change of country it would
        // scroll down to that member's new rank.
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={
          <Recargar actualizar={() => ranking.refetch()} busy={ranking.isRefetching} />
        }
        ListHeaderComponent={
          <>
            <View style={st.head}>
              <Text style={st.eyebrow}>VELMORA</Text>
              <Text style={st.title} role="heading">
                El talento se reconoce.
              </Text>
              <Text style={st.intro}>Tus trabajos. Tu comunidad. Tu lugar en el mundo.</Text>
            </View>
            <RankingFilter country={country} meta={meta} onChoose={setCountry} />
            {body}
          </>
        }
        ListFooterComponent={
          <View style={st.foot}>
            {ranking.isFetchingNextPage && <ActivityIndicator color={C.accent} />}
            <View style={st.rules}>
              <Rule icon="heart" text="Like recibido +1" />
              <Rule icon="chatbubble" text="Comentario +2" />
            </View>
            <Text style={st.print}>
              En tus fotos. Tus propias interacciones no suman. Al eliminarlas, los puntos se
              descuentan. Los empates comparten puesto.
            </Text>
          </View>
        }
      />
    </View>
  );
}

/**
 * One line of the scoring legend. It is text only: the points in the rows come from the response,
 * so changing a number here changes no score. By the legend, 3 likes and 2 comments make 3 × 1 + 2
 * × 2 = 7 points. The icon is hidden from screen readers because the text says it all.
 */
function Rule({ icon, text }: { icon: 'heart' | 'chatbubble'; text: string }) {
  const { C, st } = useThemeStyles(styles);
  return (
    <View style={st.rule}>
      <Ionicons name={icon} size={16} color={C.accent} aria-hidden />
      <Text style={st.ruleText}>{text}</Text>
    </View>
  );
}

/**
 * `line` serves both the totals and the heading above the rows; `listHead` adds the vertical
 * padding that only the latter needs. A change to `line` therefore moves both.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    barTitle: { fontSize: 18, color: C.text },
    head: { gap: 4, paddingHorizontal: 16, paddingTop: 20 },
    eyebrow: { fontSize: 12, fontWeight: '600', letterSpacing: 2, color: C.accent },
    title: { fontSize: C.titleSize, color: C.text },
    intro: { fontSize: 14, lineHeight: 20, color: C.muted },
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      paddingHorizontal: 16,
    },
    detail: { fontSize: 13, lineHeight: 18, color: C.muted },
    listHead: { paddingTop: 24, paddingBottom: 8 },
    listTitle: { fontSize: 18, color: C.text },
    state: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingTop: 40 },
    // No gap below the icon: the error message has padding of its own.
    failure: { alignItems: 'center', paddingTop: 40 },
    cloud: { marginBottom: -32 },
    emptyTitle: { fontSize: 18, textAlign: 'center', color: C.text },
    emptyText: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: C.muted },
    foot: { gap: 12, paddingHorizontal: 16, paddingVertical: 24 },
    rules: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
    rule: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    ruleText: { fontSize: 14, fontWeight: '600', color: C.text },
    print: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: C.muted },
  }) as const;
