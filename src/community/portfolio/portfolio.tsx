import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { cargarMas } from '@/community/load-more';
import { Cifras } from '@/community/profile/figures';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';

import { FotoPortafolio } from './portfolio-photo';
import { usePortafolio } from './use-portfolio';

/** What the member's own page shows of their standing and their work. */
export function Portafolio({ accionesContacto }: { accionesContacto: ReactNode }) {
  const { C, st } = useThemeStyles(styles);
  const { resumen, publicaciones, fotos, ...acciones } = usePortafolio();
  const fallo = resumen.isError || publicaciones.isError;

  return (
    <View style={st.section}>
      {resumen.data && (
        <Cifras
          cifras={[
            [resumen.data.followers_count, 'Seguidores'],
            [resumen.data.following_count, 'Siguiendo'],
            [resumen.data.posts_count, 'Publicaciones'],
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
            aria-busy={acciones.agregando}
            disabled={acciones.agregando}
            onPress={() => void acciones.agregar()}
            style={({ pressed }) => [st.action, pressed && st.pressed]}
          >
            {acciones.agregando ? (
              <ActivityIndicator size="small" color={C.accent} />
            ) : (
              <Text style={st.actionText}>+ Agregar foto</Text>
            )}
          </Pressable>
        </View>
        {fallo ? (
          <RetryText
            text="No se pudieron cargar tus fotos. Reintentar"
            onRetry={acciones.leerDeNuevo}
          />
        ) : !fotos ? (
          <Cargando />
        ) : (
          <>
            <View style={st.grid}>
              {fotos.map((foto) => (
                <FotoPortafolio
                  key={foto.id}
                  foto={foto}
                  borrando={acciones.borrando}
                  onEliminar={() => void acciones.eliminar(foto.id)}
                />
              ))}
            </View>
            {!fotos.length && (
              <Text style={st.empty}>Agrega tu primer trabajo para mostrar lo que haces.</Text>
            )}
            {publicaciones.hasNextPage && (
              <Pressable
                role="button"
                disabled={publicaciones.isFetchingNextPage}
                onPress={() => void cargarMas(publicaciones)}
                style={({ pressed }) => [st.action, st.more, pressed && st.pressed]}
              >
                <Text style={st.actionText}>
                  {publicaciones.isFetchingNextPage ? 'Cargando…' : 'Ver más fotos'}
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
