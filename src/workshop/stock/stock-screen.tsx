/*
 * Shows the stock of the user's workshop with its total value, a search and a form for one
 * material. Data arrives in two steps: the workshop gives the id, and the inventory is queried
 * with it. Loading, failure and the hint for an empty stock are derived from both queries. Tapping
 * a row or the add button opens the same form above the list.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FittedText } from '@/core/device/fitted-text';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/core/device/keyboard';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { Fila } from '@/core/ui/row';
import { SearchField } from '@/core/ui/search-field';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { inventoryQuery, valorInventario, type Material } from '@/workshop/business/inventory';
import { dinero } from '@/workshop/records/money';

import { MaterialCard } from './material-card';
import { withName } from './material-form';

/** The materials that the workshop has in stock, and what they are worth. */
export function Inventario() {
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const { user } = useAuth();
  const workshop = useTallerPropio();
  // Null both while the workshop is loading and when the answer names none. The form can be opened
  // in that state but not saved.
  const workstationId = workshop.data?.workstation_id ?? null;
  const stock = useQuery(inventoryQuery(user?.id, workstationId));
  const [search, setSearch] = useState('');
  // Null means that no form is open, while an object without a material means the form for a new
  // one.
  const [form, setForm] = useState<{ material?: Material } | null>(null);
  const page = useRef<KeyboardAwareScrollViewRef>(null);

  // Stores a new object on each call, which lets `onClose` tell this form from a later one. The
  // card's key is the material's id, so switching to another material mounts a fresh form instead
  // of keeping the texts of the previous one.
  const edit = (material?: Material) => {
    setForm({ material });
    // The form opens above the list of materials, so scroll to the top.
    page.current?.scrollTo({ y: 0, animated: true });
  };
  // The workshop is fetched again only if it failed or gave no id, and the stock only if the id is
  // known. Skipped parts are `false`, which `Promise.all` accepts as a finished value. After the
  // workshop's first success, a refresh therefore reloads just the stock.
  const refresh = () =>
    Promise.all([
      (workshop.isError || workstationId === null) && workshop.refetch(),
      workstationId !== null && stock.refetch(),
    ]);
  // Materials already loaded stay in place during a refresh, so this is true only when there is
  // nothing to show yet.
  const loading = !stock.data && (workshop.isLoading || stock.isLoading);
  // If the response has no workshop, no materials are fetched. That counts as a failure, too.
  const failed = !loading && (workshop.isError || stock.isError || !stock.data);
  // Depends on the whole stock and not on the search, so a search without matches doesn't invite
  // the user to add a first material. It is false when there is nothing to say.
  const note = loading
    ? 'Cargando…'
    : !failed && !stock.data?.length && 'Agrega tu primer material para controlar tus existencias.';

  return (
    <PantallaTaller titulo="Inventario">
      <KeyboardAwareScrollView
        ref={page}
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom + 32 }}
        refreshControl={<Recargar actualizar={refresh} />}
      >
        <View style={st.top}>
          <AppText kind="detail">Valor total · cantidad × costo unitario · USD</AppText>
          <FittedText style={st.total}>
            {stock.data ? dinero(valorInventario(stock.data)) : '—'}
          </FittedText>
          <SearchField label="Buscar material" value={search} onChange={setSearch} />
          <Button kind="secondary" title="+ Agregar material" onPress={() => edit()} />
          {form && (
            <MaterialCard
              key={form.material?.id}
              material={form.material}
              workstationId={workstationId}
              // Close only this form: the user may have opened another one before its save has
              // ended.
              onClose={() => setForm((now) => (now === form ? null : now))}
            />
          )}
          {failed && (
            <RetryText
              inLine={!!stock.data}
              text="No se pudo cargar. Desliza hacia abajo para reintentar."
              onRetry={refresh}
            />
          )}
          {!!note && (
            <AppText kind="muted" accessibilityLiveRegion="polite">
              {note}
            </AppText>
          )}
        </View>
        {withName(stock.data ?? [], search).map((material) => {
          // Quantities and prices may be texts or missing. A stock of '12.5' at 15 becomes 12.5 ×
          // 15 = 187.5 on the right of the row, and a missing value counts as 0.
          const [count, price] = [
            Number(material.stock || 0),
            Number(material.price_per_unit || 0),
          ];
          return (
            <Fila
              key={material.id}
              titulo={material.color ?? ''}
              detalle={`${count} ${material.unit ?? ''} · ${dinero(price)} por unidad`}
              derecha={dinero(count * price)}
              onPress={() => edit(material)}
            />
          );
        })}
      </KeyboardAwareScrollView>
    </PantallaTaller>
  );
}

const styles = (C: Tema) =>
  ({
    top: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
    total: { fontSize: 34, lineHeight: 44, fontWeight: '700', color: C.text },
  }) as const;
