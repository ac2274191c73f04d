/*
 * Lays out the user's own figures, contact actions and photo grid from what usePortfolio returns.
 * The summary and the posts are separate queries, so the figures can appear before the photos, or
 * the other way round. Adding, deleting and reading again are actions of the same hook, which this
 * component only connects to its buttons and tiles.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { loadMore } from '@/community/load-more';
import { Figures } from '@/community/profile/figures';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';

import { PortfolioPhoto } from './portfolio-photo';
import { usePortfolio } from './use-portfolio';

/** The part of the user's own page with their follower counts, contact buttons and photos. */
export function Portafolio({ accionesContacto }: { accionesContacto: ReactNode }) {
  // The contact actions come from the caller as ready elements and are shown whatever the state of
  // the queries.
  const { st } = useThemeStyles(styles);
  // What remains in actions is the work on photos: adding and deleting, the flags that show them
  // in progress, and the retry.
  const { summary, posts, photos, ...actions } = usePortfolio();
  // One message serves both queries, so a failed summary also shows it, even when the photos have
  // loaded.
  const failed = summary.isError || posts.isError;

  // The photos have three states. Missing without an error shows the spinner; missing with an
  // error shows just the retry text; loaded shows the grid, with any error in line above it. An
  // empty list counts as loaded and gets the invitation to add a first photo. The button for more
  // photos is disabled during a fetch, so further taps don't call loadMore again.
  return (
    <View style={st.section}>
      {summary.data && (
        <Figures
          figures={[
            [summary.data.followers_count, 'Seguidores'],
            [summary.data.following_count, 'Siguiendo'],
            [summary.data.posts_count, 'Publicaciones'],
          ]}
        />
      )}
      {accionesContacto}
      <View>
        <View style={st.head}>
          <AppText kind="title">Mis trabajos</AppText>
          <Button
            kind="quiet"
            title="+ Agregar foto"
            label="Agregar foto"
            busy={actions.adding}
            onPress={() => void actions.addPhoto()}
          />
        </View>
        {failed && (
          <RetryText
            inLine={!!photos}
            text="No se pudieron cargar tus fotos. Reintentar"
            onRetry={actions.readAgain}
          />
        )}
        {!photos ? (
          !failed && <Cargando />
        ) : (
          <>
            <View style={st.grid}>
              {photos.map((photo) => (
                <PortfolioPhoto
                  key={photo.id}
                  post={photo}
                  deleting={actions.deleting}
                  onDelete={() => void actions.deletePhoto(photo.id)}
                />
              ))}
            </View>
            {!photos.length && (
              <AppText kind="muted" style={st.empty}>
                Agrega tu primer trabajo para mostrar lo que haces.
              </AppText>
            )}
            {posts.hasNextPage && (
              <Button
                kind="quiet"
                title={posts.isFetchingNextPage ? 'Cargando…' : 'Ver más fotos'}
                disabled={posts.isFetchingNextPage}
                onPress={() => void loadMore(posts)}
                style={st.more}
              />
            )}
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The theme is unused but keeps the signature the other style functions have. The grid's margin of
 * -2 cancels the padding of 2 around each tile, so the outer photos line up with the heading.
 */
const styles = (_: Tema) =>
  ({
    section: { gap: 20, paddingHorizontal: 16, paddingTop: 20 },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      marginBottom: 8,
    },
    grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
    empty: { paddingVertical: 12 },
    more: { alignSelf: 'center', marginTop: 12, paddingHorizontal: 16 },
  }) as const;
