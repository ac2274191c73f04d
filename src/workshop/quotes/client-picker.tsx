/*
 * Shows a sheet with two ways to give a quote its client: searching the existing ones or filling
 * in a new one. Both end in `onChoose` with the client's id, and the search can also pass null to
 * remove the choice. The parent owns the open tab, the chosen id and the form of the new client;
 * only the search text lives here. Choosing doesn't close the sheet by itself, so that is left to
 * the parent.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { RecycledList } from '@/core/ui/recycled-list';
import { RetryText } from '@/core/ui/retry-text';
import { Fila } from '@/core/ui/row';
import { SearchField } from '@/core/ui/search-field';
import { SheetFrame } from '@/core/ui/sheet';
import { Cargando, Vacio } from '@/core/ui/states';
import { Tabs } from '@/core/ui/tabs';
import { useListSearch } from '@/core/ui/use-list-search';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { allClients } from '@/workshop/records/queries';
import type { Cliente } from '@/workshop/records/types';

import { matchingClients, searchable } from './client-search';
import { NuevoClienteInline } from './new-client';
import type { NewClient } from './use-new-client';

/**
 * The keys are the tab values that the parent stores, and the texts are the labels. A new key also
 * needs its own branch in the picker, which treats anything but 'buscar' as the form.
 */
const TABS = { buscar: 'Buscar', nuevo: 'Nuevo' };
export type PickerTab = keyof typeof TABS;

type Props = {
  tab: PickerTab;
  onTab: (tab: PickerTab) => void;
  /**
   * The id of the quote's current client, or null if it has none.
   */
  chosen: number | null;
  onChoose: (client: number | null) => void;
  /** The form of a new client. While it is saving, the picker can't be closed or change its tab. */
  newClient: NewClient;
  onClose: () => void;
};

/** Chooses the client of a quote: one of the workshop's, or a new one. */
export function ClientPicker(props: Props) {
  const { tab, onTab, chosen, onChoose, newClient, onClose } = props;
  // Closing is blocked in two places while saving, in the sheet's own `onClose` and on the button,
  // and the tabs are locked too. Leaving out one of them would let the user walk away from a
  // client that is still being saved.
  const { saving } = newClient;
  const { st } = useThemeStyles(styles);
  return (
    <SheetFrame
      visible
      tall
      maxHeight="88%"
      onClose={() => !saving && onClose()}
      bar={
        <View style={st.bar}>
          <AppText kind="title" style={st.name}>
            Agregar cliente
          </AppText>
          <Button kind="quiet" title="Cerrar" disabled={saving} onPress={onClose} />
        </View>
      }
    >
      <Tabs names={TABS} current={tab} onChoose={onTab} disabled={saving} style={st.tabs} />
      {tab === 'buscar' ? (
        <ClientSearch chosen={chosen} onChoose={onChoose} />
      ) : (
        <NuevoClienteInline form={newClient} onCreado={({ id }) => onChoose(id)} />
      )}
    </SheetFrame>
  );
}

function ClientSearch({ chosen, onChoose }: Pick<Props, 'chosen' | 'onChoose'>) {
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  // `data` is undefined until the first load. The fallback to an empty list sits inside the memo
  // below, because a new array as its dependency would make it recompute on each render.
  const clients = useQuery(allClients);
  const { search, find, atTop } = useListSearch<Cliente>();
  // The clients with the texts to search. Computed once rather than on each keystroke: with
  // thousands of clients this takes longer than the search itself.
  const all = useMemo(() => searchable(clients.data ?? []), [clients.data]);
  const found = matchingClients(all, search);
  // Built once and used in one of two places: instead of the empty text when no client is listed,
  // or in the footer when some are. It is never shown twice.
  const failure = clients.isError && (
    <RetryText text="No se pudieron cargar. Reintentar" onRetry={clients.refetch} />
  );

  // Taps are "handled" so that the first tap on a row chooses the client even with the keyboard
  // open, rather than just hiding it. With an empty list, loading comes first, then a failure,
  // then the hint to add a client. The button that removes the client only appears if one is
  // chosen.
  return (
    <>
      <SearchField
        style={st.search}
        label="Buscar cliente"
        placeholder="Nombre, empresa o teléfono"
        value={search}
        onChange={find}
      />
      <View style={st.list}>
        <RecycledList
          {...atTop}
          data={found}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <Fila
              avatar={<AvatarCliente nombre={item.nombre} />}
              titulo={item.nombre}
              detalle={item.empresa || item.telefono}
              onPress={() => onChoose(item.id)}
            />
          )}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={{ paddingBottom: bottom + 16 }}
          ListEmptyComponent={
            clients.isPending ? (
              <Cargando />
            ) : (
              failure || <Vacio texto="No hay clientes. Agrega uno en Nuevo." />
            )
          }
          ListFooterComponent={
            <>
              {found.length > 0 && failure}
              {chosen !== null && (
                <Button
                  kind="quiet"
                  title="Quitar cliente de esta cotización"
                  onPress={() => onChoose(null)}
                />
              )}
            </>
          }
        />
      </View>
    </>
  );
}

/**
 * `list` fills the height left under the search field, and `name` pushes the close button to the
 * right edge.
 */
const styles = (C: Tema) =>
  ({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 56,
      paddingLeft: 16,
      paddingRight: 16,
    },
    name: { flex: 1 },
    tabs: { paddingHorizontal: 16, paddingBottom: 12 },
    search: { marginHorizontal: 16, marginBottom: 8 },
    list: { flex: 1 },
  }) as const;
