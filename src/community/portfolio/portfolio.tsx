import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { loadMore } from '@/community/load-more';
import { Figures } from '@/community/profile/figures';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';

import { PortfolioPhoto } from './portfolio-photo';
import { usePortfolio } from './use-portfolio';

/** What the member's own page shows of their standing and their work. */
export function Portafolio({ accionesContacto }: { accionesContacto: ReactNode }) {
  const { C, st } = useThemeStyles(styles);
  const { summary, posts, photos, ...actions } = usePortfolio();
  const failed = summary.isError || posts.isError;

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
          <Text style={st.title} role="heading">
            Mis trabajos
          </Text>
          <Pressable
            role="button"
            aria-label="Agregar foto"
            aria-busy={actions.adding}
            disabled={actions.adding}
            onPress={() => void actions.addPhoto()}
            style={({ pressed }) => [st.action, pressed && st.pressed]}
          >
            {actions.adding ? (
              <ActivityIndicator size="small" color={C.accent} />
            ) : (
              <Text style={st.actionText}>+ Agregar foto</Text>
            )}
          </Pressable>
        </View>
        {failed ? (
          <RetryText
            text="No se pudieron cargar tus fotos. Reintentar"
            onRetry={actions.readAgain}
          />
        ) : !photos ? (
          <Cargando />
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
              <Text style={st.empty}>Agrega tu primer trabajo para mostrar lo que haces.</Text>
            )}
            {posts.hasNextPage && (
              <Pressable
                role="button"
                disabled={posts.isFetchingNextPage}
                onPress={() => void loadMore(posts)}
                style={({ pressed }) => [st.action, st.more, pressed && st.pressed]}
              >
                <Text style={st.actionText}>
                  {posts.isFetchingNextPage ? 'Cargando…' : 'Ver más fotos'}
                </Text>
              </Pressable>
            )}
          </>
        )}
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    section: { gap: 20, paddingHorizontal: 16, paddingTop: 20 },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      marginBottom: 8,
    },
    title: { fontSize: 20, color: C.text },
    action: { minHeight: 44, justifyContent: 'center' },
    actionText: { fontSize: 15, fontWeight: '600', color: C.accent },
    pressed: { opacity: 0.5 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
    empty: { paddingVertical: 12, fontSize: 15, lineHeight: 21, color: C.muted },
    more: { alignSelf: 'center', marginTop: 12, paddingHorizontal: 16 },
  }) as const;
