import { useQueryClient } from '@tanstack/react-query';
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
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { cancelOrderAttempt, loadOrder, purchaseErrorMessage, StillPending } from './api';
import { OrderSummary } from './order-summary';

/** One order of the materials store. */
export function PedidoTienda() {
  const userId = useAuth().user?.id;
  const { id = '' } = useRouteTexts();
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
  const cache = useQueryClient();
  const closing = useOneAtATime();
  const [failure, setFailure] = useState('');
  const { data, isLoading, isError, isFetching, refetch } = useQuery({
    queryKey: ['tienda', 'pedido', userId, id],
    queryFn: () => loadOrder(id),
    enabled: !!id,
  });
  const notLoaded = (
    <RetryText
      text="No pudimos cargar el pedido. Toca para reintentar."
      onRetry={() => refetch()}
    />
  );
  if (isLoading) return <Cargando />;
  if (!data) return notLoaded;

  const close = async () => {
    setFailure('');
    try {
      await cancelOrderAttempt(id);
      await cache.invalidateQueries({ queryKey: ['tienda'] });
    } catch (reason) {
      setFailure(reason instanceof StillPending ? reason.message : purchaseErrorMessage(reason));
    }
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
            setFailure('');
            void refetch();
          }}
        />
        {data.status === 'pending' && (
          <Button
            kind="quiet"
            title={closing.busy ? 'Verificando con Stripe…' : 'Cerrar este intento de pago'}
            disabled={closing.busy}
            onPress={() => void closing.run(close)}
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
