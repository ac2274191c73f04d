import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, Text } from 'react-native';

import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AnchoredMenu, useAnchoredMenu } from '@/core/ui/anchored-menu';
import { TextoReintentar } from '@/core/ui/retry-text';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { lugarDelMenu } from './menu-place';
import { ListaDeEspacios } from './space-list';
import { LogoEspacio } from './space-logo';
import { cambiarEspacio } from './switch-space';
import { useEspacioActivo } from './use-active-space';
import { useEspacios } from './use-spaces';
import type { Workstation } from './workstation';

type Props = {
  /** The space that the screen shows; absent on the community's screens. */
  negocioId?: number;
  /** A smaller trigger, for headers that hold more than this. */
  compacto?: boolean;
};

/** Shows in which space the person is, and takes them to another one. */
export function SelectorWorkstation({ negocioId, compacto = false }: Props) {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const cache = useQueryClient();
  const { user } = useAuth();
  const lista = useEspacios();
  const { control, place, open, close } = useAnchoredMenu(lugarDelMenu);
  const { busy: cambiando, run } = useOneAtATime();
  const [fallo, setFallo] = useState(false);
  useEspacioActivo(lista.data, negocioId);

  const actual = lista.data?.find(({ id }) => id === negocioId);
  const leyendo = lista.isLoading || (lista.isError && lista.isFetching);

  const abrirMenu = () => {
    open();
    void lista.refetch();
  };

  const volverALaComunidad = () => {
    close();
    // To the feed that lies below, if there is one, rather than to another.
    router.dismissTo('/');
  };

  const elegir = ({ id }: Workstation) => {
    if (id === negocioId) return close();
    return run(async () => {
      setFallo(false);
      await cambiarEspacio({
        espacio: id,
        userId: user?.id,
        cache,
        cerrarMenu: close,
        abrir: (espacio) => router.push({ pathname: '/negocio/[id]', params: { id: espacio } }),
      }).catch(() => setFallo(true));
    });
  };

  return (
    <>
      <Pressable
        ref={control}
        role="button"
        aria-label="Cambiar espacio"
        aria-expanded={!!place}
        onPress={abrirMenu}
        style={({ pressed }) => [
          st.trigger,
          negocioId === undefined && st.pill,
          pressed && st.pressed,
        ]}
      >
        <LogoEspacio espacio={actual} size={compacto ? 28 : 32} />
        <Text style={[st.name, compacto && st.smallName]} numberOfLines={1}>
          {actual ? actual.company_name : 'Velmora'}
        </Text>
        <Ionicons name={place ? 'chevron-up' : 'chevron-down'} size={16} color={C.muted} />
      </Pressable>

      <AnchoredMenu place={place} onClose={close}>
        <Text style={st.menuLabel}>Tus espacios</Text>
        <ScrollView style={st.list} contentContainerStyle={st.rows}>
          {leyendo ? (
            <ActivityIndicator style={st.spinner} color={C.accent} />
          ) : lista.isError ? (
            <TextoReintentar
              texto="No se pudieron cargar. Reintentar"
              onReintentar={lista.refetch}
            />
          ) : (
            <ListaDeEspacios
              espacios={lista.data ?? []}
              negocioId={negocioId}
              cambiando={cambiando}
              onComunidad={volverALaComunidad}
              onElegir={elegir}
            />
          )}
        </ScrollView>
        {cambiando && <ActivityIndicator style={st.spinner} color={C.accent} />}
        {fallo && (
          <Text style={st.failure} role="alert" accessibilityLiveRegion="assertive">
            No se pudo cambiar. Intenta de nuevo.
          </Text>
        )}
      </AnchoredMenu>
    </>
  );
}

const styles = (C: Tema) =>
  ({
    trigger: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 44,
    },
    pill: {
      paddingLeft: 6,
      paddingRight: 14,
      borderWidth: 1,
      borderColor: C.border,
      borderRadius: 99,
      backgroundColor: C.card,
    },
    pressed: { opacity: 0.6 },
    name: { flexShrink: 1, fontSize: 17, fontWeight: '700', color: C.text },
    smallName: { fontSize: 16 },
    menuLabel: {
      paddingTop: 16,
      paddingHorizontal: 20,
      fontSize: 15,
      fontWeight: '700',
      color: C.text,
    },
    list: { flexGrow: 0, flexShrink: 1 },
    rows: { paddingHorizontal: 8, paddingBottom: 8 },
    spinner: { paddingVertical: 20 },
    failure: {
      paddingVertical: 12,
      paddingHorizontal: 20,
      borderTopWidth: 1,
      borderTopColor: C.border,
      fontSize: 14,
      color: C.text,
    },
  }) as const;
