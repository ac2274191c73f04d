/*
 * Acts on the decision of `decideEntry`, which is taken anew on each render from two queries: the
 * user's spaces and their own workshop. The own workshop is rendered in place. Another business is
 * first made the active one in an effect, and then the route is replaced. In the remaining cases a
 * bare screen with a back button and the space switcher shows a spinner, a refusal or a retry.
 */
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useRouteId } from '@/core/navigation/route-params';
import { setWorkstationId } from '@/core/spaces/active-workstation';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { SelectorWorkstation } from '@/core/spaces/space-switcher';
import { useSpaces } from '@/core/spaces/use-spaces';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { IconButton } from '@/core/ui/icon-button';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { decideEntry } from './entry';
import { InicioNegocio } from './workshop-home';

/**
 * Opens the business that the route names. The user's own workshop is shown here; for any other
 * business, the user is redirected to the firm's area.
 */
export function EspacioNegocio() {
  const { st } = useThemeStyles(styles);
  const { top } = useSafeAreaInsets();
  const router = useRouter();
  const inFront = useIsFocused();
  // Without a valid id in the route, use 0, which no business has.
  const id = useRouteId() ?? 0;
  const spaces = useSpaces();
  const workshop = useTallerPropio();
  const { busy: reading, run } = useOneAtATime();
  const entry = decideEntry(id, spaces, workshop);
  // Only the screen in front may redirect. One that stays mounted beneath another would otherwise
  // switch the active business and navigate while the user is looking at something else. As a
  // boolean, it also doesn't restart the effect when a query merely returns a new object.
  const toBusiness = inFront && entry === 'negocio';

  useEffect(() => {
    if (!toBusiness) return;
    let stillHere = true;
    setWorkstationId(id)
      // Ignore a failure to store the id: `setWorkstationId` has already activated the business.
      .catch(() => undefined)
      .then(() => {
        // `replace` removes this screen from the history. With `push`, going back would land here
        // and redirect again.
        if (stillHere) router.replace('/business');
      });
    // Runs when the screen unmounts, loses focus or gets another id. It stops only the navigation
    // that is still to come; the call to `setWorkstationId` has already been made.
    return () => {
      stillHere = false;
    };
  }, [toBusiness, id, router]);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (entry === 'taller') return <InicioNegocio workstationId={id} />;

  const readAgain = async () => {
    // The workshop is fetched again only if it has no data. `null` counts as data, namely the
    // answer that the user has no workshop. If the request isn't needed, the array holds `false`,
    // which `Promise.all` accepts as already settled.
    await Promise.all([spaces.refetch(), workshop.data === undefined && workshop.refetch()]);
  };

  // While a retry runs, `reading` hides the error so that the spinner takes its place. 'negocio'
  // also ends at the spinner, which covers the wait until the redirect.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <View style={st.bar}>
        <IconButton
          icon="chevron-back"
          label="Volver a la comunidad"
          onPress={() => router.dismissTo('/')}
        />
        <SelectorWorkstation negocioId={id} />
      </View>
      <ScrollView
        contentContainerStyle={st.body}
        refreshControl={<Recargar actualizar={readAgain} />}
      >
        {entry === 'fallo' && !reading ? (
          <RetryText
            text="No se pudo cargar el negocio. Reintentar"
            onRetry={() => run(readAgain)}
          />
        ) : entry === 'sin acceso' ? (
          <Text style={st.message}>No tienes acceso a este negocio.</Text>
        ) : (
          <Cargando />
        )}
      </ScrollView>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingRight: 16 },
    body: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 24 },
    message: { fontSize: 16, color: C.muted, textAlign: 'center' },
  }) as const;
