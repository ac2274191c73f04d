/*
 * Loads the feed page by page and shows it as one list without duplicates, below the community
 * bar. Pages pass through `postsOf` on their way from the cache, so a change made there by
 * `changePost` reaches the list and then the card concerned. Loading, failure and an empty feed
 * each have their own view, and posts already held stay visible when a refresh fails.
 */
import { useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { loadMore } from '@/community/load-more';
import { NotRead } from '@/community/not-read';
import type { PaginaComunidad } from '@/community/pages';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { useInfiniteQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { SelectorWorkstation } from '@/core/spaces/space-switcher';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Recargar } from '@/core/ui/pull-refresh';
import { RecycledList } from '@/core/ui/recycled-list';
import { Cargando } from '@/core/ui/states';

import type { Publicacion } from './api';
import { CommunityBar } from './community-actions';
import { uniqueFeedItems } from './feed-pages';
import { PostCard } from './post-card';
import { PostUnderWay } from './post-under-way';
import { feedQuery } from './queries';
import { useStayOnTop } from './use-stay-on-top';

/** The community's posts, the newest first: what members see when they open the app. */
export function Feed() {
  const { C, st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const { t } = usePreferencias();
  const { user } = useAuth();
  // A missing id gives NaN, and that or 0 becomes null, for which `PostCard` offers no deletion.
  const miPersonId = Number(user?.person?.id ?? user?.person_id) || null;
  // `postsOf` lives outside the component, so it is the same function in each render and the pages
  // are merged again only when they change.
  const feed = useInfiniteQuery({ ...feedQuery, select: postsOf });

  // Set by the list's `onLoad` and never reset. Until then the list renders 250 points ahead,
  // which keeps the first render short; afterwards 1000.
  const [isDrawn, setDrawn] = useState(false);
  // The id is undefined while nothing is loaded or the feed is empty; otherwise it changes when
  // another post comes first.
  const onTop = useStayOnTop<Publicacion>(feed.data?.[0]?.id);

  // The list is mounted as soon as there is data, even an empty array, so the empty view can't
  // appear while the first page is loading. Near the end `loadMore` is called, and a spinner shows
  // below the posts while the next page is fetched.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <CommunityBar>
        <SelectorWorkstation />
      </CommunityBar>
      <PostUnderWay />
      <NotRead
        list={feed}
        text={t('No se pudo cargar el feed.', 'Could not load the feed.')}
        retry={t('Reintentar', 'Retry')}
      />
      {feed.isPending && <Cargando />}
      {feed.data && (
        <RecycledList
          {...onTop}
          data={feed.data}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <PostCard post={item} miPersonId={miPersonId} />}
          onEndReached={() => void loadMore(feed)}
          onEndReachedThreshold={0.5}
          // How far ahead posts are rendered, in points. After the first render it is about two
          // posts, so that their photos have loaded when they scroll into view.
          drawDistance={isDrawn ? 1000 : 250}
          onLoad={() => setDrawn(true)}
          refreshControl={<Recargar actualizar={() => feed.refetch()} />}
          ListFooterComponent={
            feed.isFetchingNextPage ? (
              <ActivityIndicator style={st.more} color={C.accent} />
            ) : undefined
          }
          ListEmptyComponent={
            <View style={st.empty} testID="empty">
              <Text style={st.eyebrow}>{t('LA COMUNIDAD', 'THE COMMUNITY')}</Text>
              <Text style={st.emptyTitle} role="heading">
                {t('Comparte lo que haces.', 'Share your craft.')}
              </Text>
              <Text style={st.emptyText}>
                {t('Todavía no hay publicaciones.', 'No posts yet.')}
              </Text>
            </View>
          }
        />
      )}
    </View>
  );
}

const postsOf = ({ pages }: { pages: PaginaComunidad<Publicacion>[] }) => uniqueFeedItems(pages);

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    more: { paddingVertical: 24 },
    empty: { alignItems: 'center', gap: 12, paddingHorizontal: 32, paddingTop: 120 },
    eyebrow: { fontSize: 12, fontWeight: '600', letterSpacing: 2, color: C.accent },
    emptyTitle: { fontSize: C.titleSize, textAlign: 'center', color: C.text },
    emptyText: { fontSize: 15, textAlign: 'center', color: C.muted },
  }) as const;
