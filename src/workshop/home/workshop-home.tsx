/*
 * Lays out the workshop's home: a fixed bar on top, and below it a scrolling page with notices,
 * four key figures and the menu. The figures come from `useOverview` in a single object and are
 * formatted here. What is still undefined reaches its card as undefined, and the card shows a
 * dash. Pulling down and tapping the failure notice call the same `refetch`, but only the notice
 * goes through `run`, which makes it busy meanwhile.
 */
import { useRouter, type Href } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Campana } from '@/core/notifications/bell';
import { SelectorWorkstation } from '@/core/spaces/space-switcher';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';
import type { IconName } from '@/core/ui/icon-name';
import { Recargar } from '@/core/ui/pull-refresh';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { HomeNotice } from './home-notice';
import { MenuTile } from './menu-tile';
import { MetricCard } from './metric-card';
import { useOverview } from './use-overview';
import { wholeMoney } from './whole-money';

/**
 * The tiles appear in this order, three to a row, so the nine entries fill three rows. The label
 * doubles as the React key, so no two entries may share one.
 */
const MENU: [label: string, icon: IconName, color: string, route: Href][] = [
  ['Contactos', 'people-outline', '#8769CF', '/taller/clientes'],
  ['Cotizaciones', 'document-text-outline', '#467CCD', '/taller/cotizaciones'],
  ['Órdenes', 'cube-outline', '#D68B32', '/taller/trabajos'],
  ['Finanzas', 'wallet-outline', '#2DAB92', '/taller/finanzas'],
  ['Agenda', 'calendar-outline', '#E85A53', '/taller/agenda'],
  ['Correo', 'mail-outline', '#467CCD', '/taller/correo'],
  ['Inventario', 'archive-outline', '#B38A4E', '/taller/inventario'],
  ['Diseño 3D', 'shapes-outline', '#9E59CB', '/taller/disenos'],
  ['Tienda', 'storefront-outline', '#D36E91', '/taller/tienda'],
];

/** The home of the user's own workshop, with its key figures and a menu of its sections. */
export function InicioNegocio({ workstationId }: { workstationId: number }) {
  const { st } = useThemeStyles(styles);
  // The top inset pads the whole screen and keeps the bar below the status area. The bottom inset
  // is added inside the scrolling content, so that the last row of tiles can be scrolled clear of
  // the system's controls.
  const { top, bottom } = useSafeAreaInsets();
  const router = useRouter();
  // The id selects the inventory whose value is shown.
  const overview = useOverview(workstationId);
  const { busy: retrying, run } = useOneAtATime();
  // No amount is converted between currencies. A stock of 1999.5 reads 'USD 2,000' in a business
  // that uses MXN and '$2,000' in one that uses USD. Until the currency has loaded, the code is
  // shown as well.
  const { currency, clients, stock } = overview;

  // Gives undefined while either the amount or the currency is missing, because a figure without
  // its currency could be misread. The amount is compared with undefined and not tested for truth,
  // so 0 in USD is shown as '$0' and not as a dash.
  const money = (amount: number | undefined) =>
    amount === undefined || !currency ? undefined : wholeMoney(amount, currency);
  // Materials are priced in US dollars. If the business uses another currency, show "USD" in place
  // of "$", which would be ambiguous.
  const stockValue =
    stock === undefined
      ? undefined
      : wholeMoney(stock, 'USD', currency === 'USD' ? undefined : 'code');

  // The failure notice also depends on `retrying`, because a new attempt can clear a query's error
  // before its answer arrives. With `failed` alone, the notice could vanish in the middle of the
  // retry along with its spinner. The two notices are independent and can appear together. The
  // heading leaves out the currency until it is known, while the cards are there from the start
  // and only their values change.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <View style={st.bar}>
        <View style={st.space}>
          <SelectorWorkstation negocioId={workstationId} compacto />
        </View>
        <Campana />
        <IconButton
          icon="settings-outline"
          label="Configuración del negocio"
          onPress={() => router.push('/taller/ajustes')}
        />
      </View>
      <ScrollView
        contentContainerStyle={[st.body, { paddingBottom: bottom + 24 }]}
        refreshControl={<Recargar actualizar={overview.refetch} />}
      >
        {overview.unfinished && (
          <HomeNotice
            text="Completar datos del negocio →"
            onPress={() => router.push('/taller/bienvenida')}
          />
        )}
        {(overview.failed || retrying) && (
          <HomeNotice
            text="No se pudieron cargar algunos datos. Reintentar"
            icon="refresh"
            busy={retrying}
            onPress={() => void run(overview.refetch)}
          />
        )}

        <View style={st.headingLine}>
          <AppText style={st.label} role="heading">
            RESUMEN
          </AppText>
          {!!currency && <AppText kind="detail">Acumulado · {currency}</AppText>}
        </View>
        <View style={st.metrics}>
          <View style={st.pair}>
            <MetricCard
              label="Cobrado"
              icon="cash-outline"
              color="#50B481"
              value={money(overview.collected)}
              onPress={() => router.push('/taller/finanzas')}
            />
            <MetricCard
              label="Por cobrar"
              icon="hourglass-outline"
              color="#619DEA"
              value={money(overview.pending)}
              onPress={() => router.push('/taller/cobros')}
            />
          </View>
          <View style={st.pair}>
            <MetricCard
              label="Inventario"
              icon="archive-outline"
              color="#619DEA"
              value={stockValue}
              onPress={() => router.push('/taller/inventario')}
            />
            <MetricCard
              label="Contactos"
              icon="people-outline"
              color="#50B481"
              value={clients?.toString()}
              onPress={() => router.push('/taller/clientes')}
            />
          </View>
        </View>

        <View style={st.headingLine}>
          <AppText style={st.label} role="heading">
            MENÚ
          </AppText>
        </View>
        <View style={st.menu}>
          {MENU.map(([label, icon, color, route]) => (
            <MenuTile
              key={label}
              label={label}
              icon={icon}
              color={color}
              onPress={() => router.push(route)}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The menu's margin of -4 offsets the horizontal padding of 4 in each tile, so the outer tiles
 * have their content in line with the cards above. `body` fills a phone's width but stops at 700
 * and is centred on wider screens. In `space`, `flex: 1` gives the switcher the room that the bell
 * and the settings button leave, which pushes both to the right edge.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 56,
      paddingLeft: 16,
      paddingRight: 6,
    },
    space: { flex: 1, flexDirection: 'row', marginRight: 8 },
    body: { width: '100%', maxWidth: 700, alignSelf: 'center', paddingHorizontal: 16 },
    headingLine: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: 12,
      paddingTop: 16,
      paddingBottom: 10,
    },
    label: { fontSize: 13, lineHeight: 18, fontWeight: '700', letterSpacing: 1, color: C.muted },
    metrics: { gap: 10 },
    pair: { flexDirection: 'row', gap: 10 },
    menu: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
  }) as const;
