/*
 * Loads one order for the signed-in user, shows its summary, and lets them refresh it or close a
 * pending payment attempt. The outer component settles who is asking and for which order; the
 * inner one runs the query and the cancellation. Failures to load and failures to cancel are shown
 * separately.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando, Vacio } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { useJobs } from '@/core/ui/use-jobs';

import { cancelOrderAttempt, loadOrder, purchaseErrorMessage, StillPending } from './api';
import { OrderSummary } from './order-summary';
import { orderNumber } from './order-texts';

/** One order of the materials store. */
export function PedidoTienda() {
  const userId = useAuth().user?.id;
  const { id = '' } = useRouteTexts();
  // The key remounts Order when the id changes, so an error text from one order can't appear under
  // another.
  return (
    <PantallaTaller titulo="Pedido" onVolverRuta="/taller/pedidos">
      {userId ? (
        <Order key={id} userId={userId} id={id} />
      ) : (
        <Vacio texto="Inicia sesión para consultar este pedido." />
      )}
    </PantallaTaller>
  );
}

function Order({ userId, id }: { userId: number; id: string }) {
  const { bottom } = useSafeAreaInsets();
  const closing = useJobs(`store order ${id}`, `Pedido ${orderNumber(id)}`);
  const [failure, setFailure] = useState('');
  // The user's id is part of the key, so one account's cached order isn't shown to another. An
  // order that isn't pending counts as fresh for 60,000 ms, one minute.
  const { data, isLoading, isError, isFetching, refetch } = useQuery({
    queryKey: ['tienda', 'pedido', userId, id],
    queryFn: () => loadOrder(id),
    enabled: !!id,
    // A pending order is always stale: it is paid on an external page.
    staleTime: ({ state }) => (state.data?.status === 'pending' ? 0 : 60_000),
  });
  const notLoaded = (
    <RetryText
      text="No pudimos cargar el pedido. Toca para reintentar."
      onRetry={() => refetch()}
    />
  );
  if (isLoading) return <Cargando />;
  // Only a missing order replaces the whole screen. If a later refresh fails, the last known order
  // stays visible with the retry text above it.
  if (!data) return notLoaded;

  // StillPending already carries a text for the buyer. Any other failure goes through
  // purchaseErrorMessage.
  const whyNot = (reason: unknown) =>
    reason instanceof StillPending ? reason.message : purchaseErrorMessage(reason);
  const close = () => {
    setFailure('');
    const inline = (reason: unknown) => setFailure(whyNot(reason));
    const how = { inline, whyNot };
    // The promise isn't awaited: progress shows through closing.busy, which also disables the
    // button against a second press.
    void closing.run('close', () => cancelOrderAttempt(id), 'No se pudo cerrar el pedido', how);
  };

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      {isError && notLoaded}
      <OrderSummary order={data} />
      <View style={styles.actions}>
        <Button
          kind="secondary"
          icon="refresh"
          title="Actualizar estado"
          busy={isFetching}
          onPress={() => {
            // The message belongs to an earlier cancellation and may no longer hold for the
            // refreshed order.
            setFailure('');
            void refetch();
          }}
        />
        {data.status === 'pending' && (
          <Button
            kind="quiet"
            title={closing.busy ? 'Verificando con Stripe…' : 'Cerrar este intento de pago'}
            disabled={closing.busy}
            onPress={close}
          />
        )}
        {!!failure && <AppText kind="error">{failure}</AppText>}
      </View>
    </ScrollView>
  );
}

const styles = {
  page: { gap: 20, paddingHorizontal: 16, paddingTop: 4 },
  actions: { gap: 8 },
} as const;
