/*
 * Shows the incomes or the expenses of a period as a total, a searchable list and a form for
 * recording them. The chosen kind and period drive the rest: they select the endpoint and
 * parameters of the list, the query of the total, and what the form records. The list and the
 * total are separate requests, so one can be loading or failed while the other is already shown. A
 * tap on an expense opens it in the form, while the rows of incomes have no tap action.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useAppTheme } from '@/core/theme/theme-provider';
import { Button } from '@/core/ui/button';
import { Recargar } from '@/core/ui/pull-refresh';
import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { ListFailure } from '@/workshop/lists/list-failure';
import { NothingFound } from '@/workshop/lists/nothing-found';
import { useListaTaller } from '@/workshop/lists/use-workshop-list';
import { dinero } from '@/workshop/records/money';
import { PAID_COLORS } from '@/workshop/records/order-colors';
import type { Gasto } from '@/workshop/records/types';
import { SelectorFlotante } from '@/workshop/ui/floating-selector';

import { kindColor } from './kind-colors';
import { MovementForm } from './movement-form';
import {
  isExpense,
  KINDS,
  movementDay,
  movementDetail,
  movementList,
  totalQuery,
  type Kind,
  type Movement,
  type Period,
} from './movements';
import { NoMovements } from './no-movements';
import { TotalCard } from './total-card';

/** What the workshop earned or spent in a period. */
export function Finanzas() {
  const C = useAppTheme();
  const { user } = useAuth();
  const [kind, setKind] = useState<Kind>('cobrados');
  const [period, setPeriod] = useState<Period>('mes');
  // Null keeps the form closed, an empty object opens it for a new movement, and an object with
  // `expense` opens it to edit that expense. The form is therefore mounted by testing `form`
  // itself; testing `form.expense` would never open it for a new movement.
  const [form, setForm] = useState<{ expense?: Gasto } | null>(null);
  // For example, 'gastos' and 'mes' give the resource 'gastos' with `periodo: 'mes'`, while
  // 'cobrados' gives 'cobros' with `estado: 'cobrado'` added to the period.
  const { resource, params } = movementList(kind, period);
  const list = useListaTaller<Movement>(resource, params);
  const color = kindColor(kind, C);
  // Until the user's id is known, this query is disabled and has neither data nor an error, which
  // the card shows as a spinner.
  const total = useQuery(totalQuery(kind, period, user?.id));

  // An empty state needs loaded data with no rows and no error. While `data` is undefined, its
  // length is not 0, so the screen doesn't claim too early that there is nothing. A search without
  // results gets a different message from an empty period, and the pager appears only below at
  // least one row.
  return (
    <PantallaTaller
      titulo="Finanzas"
      accionCabecera={
        <SelectorFlotante
          etiqueta="Tipo de movimiento"
          contorno
          valor={kind}
          opciones={KINDS}
          onChange={setKind}
        />
      }
    >
      <ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        refreshControl={<Recargar />}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      >
        <TotalCard
          name={kind === 'gastos' ? 'Gastado' : 'Cobrado'}
          total={total}
          color={color}
          period={period}
          onPeriod={setPeriod}
        />
        <View style={styles.tools}>
          <View style={styles.search}>{list.buscador}</View>
          <Button
            icon="add"
            title="Registrar"
            label={kind === 'gastos' ? 'Registrar gasto' : 'Registrar cobro'}
            onPress={() => setForm({})}
          />
        </View>
        <ListFailure list={list} />
        {list.isLoading && <ActivityIndicator color={color} style={styles.loading} />}
        {list.data?.map((movement) => (
          <Fila
            key={movement.id}
            titulo={dinero(movement.monto)}
            colorTitulo={color}
            detalle={movementDetail(movement)}
            finDetalle={movementDay(movement)}
            {...(isExpense(movement)
              ? { onPress: () => setForm({ expense: movement }) }
              : { etiqueta: 'Pagado', colorEtiqueta: PAID_COLORS })}
          />
        ))}
        {list.data?.length === 0 &&
          !list.isError &&
          (list.searched ? <NothingFound /> : <NoMovements kind={kind} />)}
      </ScrollView>
      {!!list.data?.length && list.paginador}
      {form && (
        <MovementForm
          kind={kind}
          expense={form.expense}
          period={period}
          onClose={() => setForm(null)}
        />
      )}
    </PantallaTaller>
  );
}

/**
 * `as const` keeps values such as 'row' as literal types. As plain strings, the style props would
 * reject them.
 */
const styles = {
  page: { flex: 1 },
  content: { paddingBottom: 24 },
  tools: { flexDirection: 'row', alignItems: 'flex-start', paddingRight: 16 },
  search: { flex: 1 },
  loading: { padding: 48 },
} as const;
