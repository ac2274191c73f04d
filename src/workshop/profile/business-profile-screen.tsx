/*
 * Shows the business as a scrolling page: the shared header with its menu, then a list of labelled
 * facts. The header and the list each call `useBusiness`, so no data is passed between them.
 * Editing happens on another route, which the button in the title bar opens.
 */
import { useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Recargar } from '@/core/ui/pull-refresh';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { useBusiness } from '@/workshop/business/business';

import { PortadaNegocio } from './business-cover';
import { placeOf } from './business-text';

/** The profile of the user's own business, as a page to read. */
export function PerfilNegocio() {
  const { bottom } = useSafeAreaInsets();
  const router = useRouter();
  const { data, isLoading, isError } = useBusiness();
  // Facts without a value are skipped when drawn, so this list stays empty on screen while
  // loading. An address with no known part is an empty string and is skipped as well. The labels
  // double as React keys and must stay unique.
  const facts = [
    ['Descripción', data?.descripcion],
    ['Servicios', data?.servicios],
    ['Teléfono', data?.telefono],
    ['Correo', data?.email],
    ['Dirección', placeOf(data?.direccion, data?.ciudad, data?.pais)],
    ['Horarios', data?.horarios],
    ['Moneda', data?.moneda],
  ];

  // The bottom inset is added to the padding so that the last fact can scroll clear of the system
  // bar.
  return (
    <PantallaTaller
      titulo="Mi negocio"
      onVolverRuta="/(tabs)/taller"
      accionCabecera={
        <Button kind="quiet" title="Editar" onPress={() => router.push('/taller/configuracion')} />
      }
    >
      <ScrollView
        contentContainerStyle={{ paddingBottom: bottom + 24 }}
        refreshControl={<Recargar />}
      >
        <PortadaNegocio acciones />
        {isLoading && <Cargando />}
        <View style={styles.facts}>
          {isError && <AppText kind="muted">No se pudieron cargar los datos.</AppText>}
          {facts.map(
            ([label, value]) =>
              !!value && (
                <View key={label} style={styles.fact}>
                  <AppText kind="detail">{label}</AppText>
                  <AppText selectable>{value}</AppText>
                </View>
              ),
          )}
        </View>
      </ScrollView>
    </PantallaTaller>
  );
}

const styles = {
  facts: { gap: 16, paddingHorizontal: 16, paddingTop: 24 },
  fact: { gap: 2 },
} as const;
